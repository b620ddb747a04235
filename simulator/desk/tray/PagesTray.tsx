/*
 * Lets a person pick a bundle, a page and launch parameters, then opens them on the phone. The
 * bundle chosen decides which device is the subject, and that device's panel supplies the initial
 * parameters. Edits replace them until another bundle is chosen.
 */
import * as React from "react";
import { BUNDLE_NAMES, type BundleName } from "../../../modules/base/constant/bundleNames";
import { bundles } from "../../../modules/bundles";
import { panelOf, show } from "../../launcher";
import { Action, Field } from "../controls";
import { JsonField } from "../JsonField";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

const FIRST_PAGE = "first page";

/** Opens any bundle on any of its pages; a device's bundle gets what the device's card would give it. */
export function PagesTray({ phone, device }: TrayProps) {
  const [name, setName] = React.useState<BundleName>(device.product.bundle as BundleName);
  const [page, setPage] = React.useState(FIRST_PAGE);
  const shown = phone.home.devices.filter(({ product }) => product.bundle === name);
  // The device in hand wins if its product uses this bundle, else the first such device; with
  // none, `subject` is undefined.
  const subject = shown.includes(device) ? device : shown[0];
  // Undefined means not edited, and "Open" then sends `initial`.
  const [params, setParams] = React.useState<object>();
  const choose = (next: BundleName) => {
    setName(next);
    setPage(FIRST_PAGE);
    // Parameters edited for the bundle before must not reach the next one.
    setParams(undefined);
  };
  const initial = subject ? panelOf(subject).params! : {};
  // a panel's inner pages live on what the panel has loaded
  const target = page === FIRST_PAGE ? { name } : { name: subject?.iotId ?? name, page };
  return (
    <>
      <div className={styles.fields}>
        <Field label="Bundle" value={name} options={BUNDLE_NAMES} onChange={(next) => choose(next as BundleName)} />
        <Field
          label="Page"
          value={page}
          options={[FIRST_PAGE, ...Object.keys(bundles[name].definition.pages)]}
          onChange={setPage}
        />
      </div>
      <JsonField key={`${name} ${subject?.iotId}`} label="Parameters" initial={initial} onChange={setParams} />
      <div className={styles.actions}>
        <Action onPress={() => show(phone, { ...target, params: params ?? initial })}>{"Open"}</Action>
        <Action onPress={() => show(phone, { name: "gallery" })}>{"Gallery of widgets"}</Action>
      </div>
    </>
  );
}

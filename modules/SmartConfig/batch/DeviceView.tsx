/*
 * Draws one device of the batch as a row with the buttons that fit its state. The iotId decides:
 * without one the row offers to bind again, with one it offers the purpose and, if supported, a
 * search. The work itself is left to the callbacks.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { PillButton } from "../../base/widget/button/PillButton";
import type { ScannedDevice } from "../product";
import { strings } from "../resource";
import { FoundRow } from "../road/FoundDevices";

const texts = strings.multiBind;

interface DeviceViewProps {
  detail: ScannedDevice;
  onSearch: () => void;
  onSetPurpose: () => void;
  onRebind: () => void;
}

/** A device of the batch, and what can be done with it now. */
export const DeviceView = observer(({ detail, onSearch, onSetPurpose, onRebind }: DeviceViewProps) => {
  const { iotId, image, name, userInputName, roomName, supportProperty } = detail;
  // An empty userInputName falls back to the product's name, hence `||`. A roomName turns the
  // setting button's title into the configured one.
  return (
    <FoundRow picture={image} name={userInputName || name} remark={roomName}>
      {iotId && supportProperty?.search === 1 && <PillButton isDebounced title={texts.search} onPress={onSearch} />}
      {iotId ? (
        <PillButton isDebounced title={roomName ? texts.configured : texts.setting} onPress={onSetPurpose} />
      ) : (
        <PillButton isDebounced title={texts.rebind} onPress={onRebind} />
      )}
    </FoundRow>
  );
});

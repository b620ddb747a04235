/*
 * Lists the lock's settings by section and opens a picker for a choice or for hours. A tap puts
 * the row into the store, which makes the matching picker visible; confirming calls the row's
 * `save` and hands the outcome to `hidePickerAfter`, which decides whether the picker closes. The
 * store is held from `onOpen`, which also supplies the reading of the settings.
 */
import type * as React from "react";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { WheelPicker } from "../../base/widget/wheel/WheelPicker";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { wholeNumber } from "../util/values";
import type { DozeZiduSetSource } from "./DozeZiduSetStore";
import { type ChoiceRow, SECTIONS } from "./rows";
import { SelectTime } from "./SelectTime";
import { SettingsSection } from "./SettingsSection";
import { strings } from "./strings";

/** "门锁设置" */
export class LockSetPage extends LockPage<{ DozeZiduSetStore: DozeZiduSetSource }> {
  protected override readonly pageTitle = strings.lockSet;
  private readonly store = this.props.DozeZiduStore.DozeZiduSetStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getSetPageCmd());
  }

  private readonly choose = (choice: ChoiceRow) => {
    // A volume has a page of its own, so its row never reaches the picker.
    if (!choice.volume) return this.store.showPicker({ choice });
    this.props.navigation.navigate("LockVolumeSetPage", { CmdValue: choice.volume, title: choice.title });
  };

  override renderContent(): React.ReactNode {
    return (
      <WithLock>
        {() => (
          <PageScroll>
            {SECTIONS.map((section) => (
              <SettingsSection
                key={section.rows[0]!.title}
                section={section}
                onChoice={this.choose}
                onHours={(hours) => this.store.showPicker({ hours })}
              />
            ))}
          </PageScroll>
        )}
      </WithLock>
    );
  }

  override onCustomizeView(): React.ReactNode {
    // While the page isn't shown both pickers get undefined and hide; the store keeps what was
    // open.
    const { store } = this;
    // a window would stay above a lock that a push opens
    const { choice, hours } = this.isShown ? store : ({} as Partial<DozeZiduSetSource>);
    // Gives -1 when the stored value is none of the options, and undefined without a choice; the
    // wheel then starts at 0. With options 1, 2, 3 and a stored 2 it starts at 1.
    const current = choice?.options.findIndex(({ value }) => value === wholeNumber(choice.value()));
    return (
      <>
        <WheelPicker
          visible={choice !== undefined}
          label={choice?.title}
          data={choice?.options.map(({ name }) => name)}
          index={Math.max(0, current ?? 0)}
          onSure={(index) => void store.hidePickerAfter(choice?.save(choice.options[index]!.value))}
          onCancel={() => store.showPicker()}
        />
        <SelectTime
          visible={hours !== undefined}
          initLeftIndex={hours?.from}
          initRightIndex={hours?.to}
          onSure={(chosen) => void store.hidePickerAfter(hours?.save(chosen))}
          onCancel={() => store.showPicker()}
        />
      </>
    );
  }
}

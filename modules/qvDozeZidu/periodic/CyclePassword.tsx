/*
 * Draws the periodic passwords held by the list store as cards with a switch, and hands changes
 * back to that store. Opening the page requests a fresh list, LoadView turns it into rows or the
 * empty notice, and later changes replace single rows in the store. Editing and adding leave
 * through navigation, and the editor's store reloads this same list after a save.
 */
import type * as React from "react";
import { ScrollView, StyleSheet } from "react-native";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import { LoadView } from "../../base/widget/state/LoadView";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { FootButton } from "../../base/widget/button/FootButton";
import type { CycleKeyRecord } from "../cloud/records";
import { ManagePage } from "../core/ManagePage";
import { scale, scaleHeight } from "../resource";
import { repeatName } from "./cycleKey";
import { type CyclePasswordListSource, isEnabled } from "./CyclePasswordListStore";
import { strings } from "./strings";

/** The periodic passwords: a tap edits one, a long press deletes it. */
export class CyclePassword extends ManagePage<{ CyclePasswordListStore: CyclePasswordListSource }> {
  protected override readonly pageTitle = strings.title;
  protected readonly store = this.props.DozeZiduStore.CyclePasswordListStore;
  protected override readonly borrowsStore = true;

  protected override begin(): void {
    // Not awaited: the page draws at once, and LoadView follows the state of the loadable.
    void this.store.getCycleKeyList();
  }

  /**
   * An arrow function in a field keeps `this` bound when the method is handed to `map` as it
   * stands.
   */
  private readonly renderRow = (record: CycleKeyRecord) => {
    const { keyId, keyName, circleTime, password, startTime, endTime } = record;
    // Renames the record's fields to those of the editor's draft. The slot `keyId` stays behind on
    // purpose: the lock recognises digits it already holds and names the slot in its reply.
    const draft = { passWord: password, repeat: circleTime, passName: keyName, startTime, endTime };
    return (
      <CardSwitch
        key={keyId}
        size="big"
        leftTitle={keyName}
        leftRemarkText={`${repeatName(circleTime)} ${startTime ?? ""} - ${endTime ?? ""}`}
        // five days fill a line, and the hours follow them
        leftRemarkLines={2}
        viewStyle={styles.row}
        leftRemarkTextStyle={styles.remark}
        switchValue={isEnabled(record)}
        switchOnPressEvent={() => void this.store.enableCycleKey(record)}
        onPressEvent={() => this.props.navigation.navigate("EditCyclePassword", draft)}
        onLongPressEvent={() => void this.store.removeCycleKey(record)}
      />
    );
  };

  protected renderBody(): React.ReactNode {
    return (
      <>
        <LoadView of={this.store.cycleKeyList} empty={<NoDataWidget remark={strings.none} />}>
          {(records) => (
            <ScrollView showsVerticalScrollIndicator={false}>
              <CardGroup>{records.map(this.renderRow)}</CardGroup>
            </ScrollView>
          )}
        </LoadView>
        <FootButton title={strings.add} onPress={() => this.props.navigation.navigate("AddCyclePassword")} />
      </>
    );
  }
}

const styles = StyleSheet.create({ row: { height: scaleHeight(84) }, remark: { marginTop: scale(2) } });

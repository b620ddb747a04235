/*
 * Draws a name, a test button and a row for what the key drives, taken straight from a store it
 * never loads itself, and hands each gesture back to that store. Saving sends the name first and
 * goes on only once it is accepted. Removal uses the store's toggle: the rows come from its
 * selected entries, and for a selected entry the toggle releases, so the row disappears with the
 * binding.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { images } from "../../base/resource/images";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { RowFindAndRemove } from "../../base/widget/row/RowFindAndRemove";
import { GroupDetails } from "../lampGroup/GroupDetails";
import { elementKey } from "../../base/store/Selection";
import type { BindLampStore } from "./BindLampStore";
import { strings } from "./strings";

/** Names and tests what a key drives. It lies above "BindLampPage", which has filled the store. */
export class EditLampGroupPage extends BasePage<{ BindLampStore: typeof BindLampStore }> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.editGroup, rightText: strings.save };
  }

  override onRightPress(): void {
    void this.save();
  }

  private async save(): Promise<void> {
    const { BindLampStore: store, navigation } = this.props;
    // The page stays when the name isn't accepted. The focus is asked after the wait, because the
    // user may have left meanwhile, and going on would then close or replace what lies in front.
    if (!(await store.saveName()) || !navigation.isFocused()) return;
    if (store.key?.onSaved) store.key.onSaved();
    else navigation.closeBundle();
  }

  override renderContent(): React.ReactNode {
    const { BindLampStore: store } = this.props;
    return (
      <GroupDetails
        name={store.lightGroupName}
        onName={(name) => store.setGroupName(name)}
        button={{ title: strings.test, onPress: () => store.groupTest() }}
      >
        {store.SelectedDevices.map((entry) => (
          <RowFindAndRemove
            key={elementKey(entry)}
            name={entry.deviceNickName}
            icon={entry.icon ? { uri: entry.icon } : images.default()}
            onFind={() => void store.sendTest(entry)}
            onRemove={() => void store.startAddDevice(entry)}
            viewStyle={styles.row}
            findViewStyle={styles.find}
          />
        ))}
      </GroupDetails>
    );
  }
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 0, backgroundColor: colors.white },
  find: { backgroundColor: colors.colorBackground },
});

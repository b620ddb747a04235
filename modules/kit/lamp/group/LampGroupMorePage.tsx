/*
 * Fills a light group's settings page with the settings sent to the group, the list of its lamps
 * and a button that dissolves it. Settings go through LampDetailStore, while the members come from
 * LampGroupStore, whose one reading feeds both the list and the button. A visitor keeps the list
 * and may find the lamps, but gets nothing here that changes the group.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BaseMore, type MorePageConfig } from "../../../base/page/device/BaseMore";
import { BigWhiteButton } from "../../../base/widget/button/BigWhiteButton";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardPicker } from "../../../base/widget/row/CardPicker";
import { CardText } from "../../../base/widget/row/CardText";
import { RowFindAndRemove } from "../../../base/widget/row/RowFindAndRemove";
import { LoadView } from "../../../base/widget/state/LoadView";
import type { LampDetailStore } from "../LampDetailStore";
import { colors, scale, strings } from "../resource";
import { LightSettings } from "../settings/LightSettings";
import type { LampStores } from "../stores";

/**
 * A picker reports the place in this list: 0 is on, 1 is off. Another order would turn both
 * settings round.
 */
const ON_OFF = ["开", "关"];

/** The settings of a light group, and its lamps. */
export class LampGroupMorePage extends BaseMore<LampStores, LampDetailStore> {
  override initData(): LampDetailStore {
    return this.props.lamp.LampDetailStore;
  }

  override getInitPageProps(): MorePageConfig {
    return { hideDeviceManage: true, hideDeviceShare: true, hideCommonQuestion: true, hideDeviceOTA: true };
  }

  override childrenComponentDidMount(): void {
    this.initData().getFaults();
    // The list and the dissolve button both depend on this reading of the members; until it has
    // succeeded, the button stays away.
    const { LampGroupStore: group } = this.props.lamp;
    this.holdStore(group, () => group.getGroupMember());
  }

  override renderContentOne(): React.ReactNode {
    const lamp = this.initData();
    if (lamp.isVisitor()) return null;
    // The two memories are written in opposite ways. On is choice 0 in both pickers, but it sends
    // 1 for PowerSwitchSave and 0 for ThreeDimmerEnable; off sends 0 and 1.
    return (
      <LightSettings lamp={lamp} goModes={() => this.props.navigation.navigate("LightModalPage")}>
        <CardPicker
          title={strings.switchMemory}
          data={ON_OFF}
          onChoose={(choice) => void lamp.sendCmd("PowerSwitchSave", choice === 0 ? 1 : 0)}
        />
        <CardPicker
          title={strings.lightMemory}
          data={ON_OFF}
          // the property counts the other way round
          onChoose={(choice) => void lamp.sendCmd("ThreeDimmerEnable", choice === 0 ? 0 : 1)}
        />
      </LightSettings>
    );
  }

  override bottomContentView(): React.ReactNode {
    const { LampGroupStore: group } = this.props.lamp;
    // For a visitor the count and the find buttons stay, while removing and the row for adding go.
    const canChange = !this.initData().isVisitor();
    // Loops of one controller share its iotId, so a row's key needs the elementId too; with the
    // iotId alone, two loops of one track light would clash.
    return (
      <LoadView of={group.members} compact>
        {({ lamps }) => (
          <CardGroup>
            <CardText leftTitle={strings.memberCount} title={strings.count(lamps.length)} hiddenRightRowIcon />
            {lamps.map((member) => (
              <RowFindAndRemove
                key={`${member.iotId} ${member.elementId}`}
                name={member.deviceNickName}
                canRemove={canChange}
                onFind={() => void group.find(member)}
                onRemove={() => void group.remove(member)}
                viewStyle={styles.member}
                findViewStyle={styles.find}
              />
            ))}
            {canChange && (
              <CardText
                leftTitle={strings.addMore}
                onPressEvent={() => this.props.navigation.navigate("GroupAddDevicePage")}
              />
            )}
          </CardGroup>
        )}
      </LoadView>
    );
  }

  /** Without the list, the keys that drive the group couldn't be released. */
  override renderBar(): React.ReactNode {
    const { LampGroupStore: group } = this.props.lamp;
    // A failed reading forgets the members, so the button also goes when the reload after a
    // removal fails, and it comes back once the list has loaded again.
    if (this.initData().isVisitor() || !group.members.isLoaded) return null;
    return (
      <BigWhiteButton
        title={strings.dissolve}
        titleStyle={styles.dissolve}
        onPressEvent={() => void group.disGroup()}
      />
    );
  }
}

const styles = StyleSheet.create({
  member: { width: scale(343), borderTopWidth: 0, backgroundColor: colors.white },
  find: { backgroundColor: colors.colorBackground },
  dissolve: { color: colors.red },
});

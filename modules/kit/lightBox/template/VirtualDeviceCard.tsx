/*
 * Shows one slot of the open template as a collapsible card, with a row for each lamp and its
 * state. It observes the SlotGroup, so a lamp that is waiting, joined or failed changes its row
 * without the page's help. Actions go back to the page through callbacks that carry the member
 * concerned.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { BigWhiteButton } from "../../../base/widget/button/BigWhiteButton";
import { CollapsibleView } from "../../../base/widget/list/CollapsibleView";
import { DEVICE_STATUS } from "../../../base/constant/link";
import { DeviceItem } from "../../lampGroup/DeviceItem";
import { elementKey } from "../../../base/store/Selection";
import type { SlotGroup, TemplateMember } from "./SlotGroup";
import { strings } from "./strings";

interface VirtualDeviceCardProps {
  slot: SlotGroup;
  /**
   * When false, the lamps are listed but can't be removed, and the add button is absent.
   */
  canEdit: boolean;
  onAddDevice: () => void;
  retryDevice: (member: TemplateMember) => void;
  deleteDevice: (member: TemplateMember) => void;
  findDevice: (member: TemplateMember) => void;
}

/** A virtual device with its lamps, and what has become of each. */
export const VirtualDeviceCard = observer(function VirtualDeviceCard({ slot, canEdit, ...on }: VirtualDeviceCardProps) {
  // The rows are built here and not inside renderCustomContent, because observer tracks what is
  // read during this component's own render; a callback run by CollapsibleView may fall outside
  // it. The key is the identity by which SlotGroup finds its members, so removing one lamp doesn't
  // hand its row's state to the next.
  const rows = slot.groupMembers.map((member) => (
    <DeviceItem
      key={elementKey(member)}
      name={member.nickName}
      hidesIcon
      status={member.DEVICE_STATUS}
      stateText={member.DEVICE_STATUS === DEVICE_STATUS.BIND_SUCCESS ? strings.added : undefined}
      failureReason={member.failureReason}
      actsWhileWaiting
      canRemove={canEdit}
      onRetry={() => on.retryDevice(member)}
      onRemove={() => on.deleteDevice(member)}
      onFind={() => on.findDevice(member)}
      viewStyle={styles.row}
    />
  ));
  return (
    <CollapsibleView
      isCard
      title={slot.virtualDeviceName}
      arrows={{ open: images.arrowUpIcon(), closed: images.arrowDownIcon() }}
      viewStyle={styles.card}
      renderCustomContent={() => (
        <>
          {rows}
          {canEdit && (
            <BigWhiteButton title={strings.addDevice} buttonStyle={styles.add} onPressEvent={on.onAddDevice} />
          )}
        </>
      )}
    />
  );
});

const WIDTH = scale(343);
const styles = StyleSheet.create({
  card: { width: WIDTH, alignSelf: "center", marginTop: dimens.upAndDownSpacing },
  row: { borderBottomWidth: dimens.hairlineWidth, borderBottomColor: colors.colorWeakBorder },
  add: { width: WIDTH },
});

import { Observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { listOf } from "../../cloud/answers";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { DeviceChoice } from "./DeviceChoice";
import { Fold } from "./Fold";
import { PillButton } from "../button/PillButton";

/** A loop of a track-light bus controller. A field named by the panel's `selectName` tells whether it is chosen. */
export interface BusLoop {
  icon?: string;
  deviceNickName?: string;
  /** Lights on the loop. */
  kelvoLightNum?: number;
  roomName?: string;
}

/** Records call its name by one of these. */
export interface GroupMember {
  deviceNickName?: string;
  nickName?: string;
}

export interface ExpandPanelProps<Loop extends BusLoop, Member extends GroupMember> {
  /** Open at first. */
  show?: boolean;
  borderTop?: boolean;
  borderBottom?: boolean;
  /** The entry is a track-light bus controller: its loops can be chosen. */
  IsBus?: boolean;
  /** The entry is a light group: its members can only be found. */
  IsGroup?: boolean;
  item?: { deviceNickName?: string; subSmartLamps?: readonly Loop[]; subDevices?: readonly Member[] };
  titlePanel?: () => React.ReactNode;
  selectName?: string;
  onTest?: (entry: Loop | Member) => void;
  /** The members of a group have no button. */
  hidesFind?: boolean;
  onSelect?: (loop: Loop) => void;
  onExpand?: () => void;
  onShrink?: () => void;
  itemWidth?: number;
  /** Stands in for the loops or members. */
  children?: React.ReactNode;
}

/** An entry of a device chooser that opens to show what belongs to it. */
export function ExpandPanel<Loop extends BusLoop, Member extends GroupMember>(props: ExpandPanelProps<Loop, Member>) {
  const { show = true, IsBus, titlePanel, item } = props;
  const [isOpen, setOpen] = React.useState(show);
  const toggle = () => {
    setOpen(!isOpen);
    (isOpen ? props.onShrink : props.onExpand)?.();
  };

  const draw = () => (
    <View style={[props.borderTop && styles.lineAbove, props.borderBottom && styles.lineBelow]}>
      {titlePanel ? titlePanel() : IsBus && <BusTitle name={item?.deviceNickName} />}
      <Fold isOpen={isOpen}>{contentOf(props)}</Fold>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isOpen ? "收起" : "展开"}
        aria-expanded={isOpen}
        hitSlop={{ top: 4, bottom: 10, left: 40, right: 40 }}
        onPress={toggle}
        style={styles.toggle}
      >
        <Image source={isOpen ? images.riseIcon() : images.dropDownIcon()} style={styles.arrow} />
      </TouchableOpacity>
    </View>
  );
  // stores tick and load entries in place: the panel follows them also while its list stands still
  return <Observer>{draw}</Observer>;
}

const BusTitle = ({ name }: { name?: string }) => (
  <View style={styles.title}>
    <Text numberOfLines={1} style={styles.titleText}>
      {name}
    </Text>
  </View>
);

function contentOf<Loop extends BusLoop, Member extends GroupMember>(props: ExpandPanelProps<Loop, Member>) {
  const { children, IsBus, IsGroup, item, itemWidth = dimens.screenWidth - scale(100), onTest, onSelect } = props;
  const own = React.Children.toArray(children)[0];
  if (own) return own;
  if (IsBus)
    return listOf(item?.subSmartLamps).map((loop, i) => (
      <DeviceChoice
        key={i}
        width={itemWidth}
        picture={loop.icon}
        name={`${loop.deviceNickName ?? ""}(${loop.kelvoLightNum ?? 0})`}
        room={loop.roomName}
        isChosen={isChosen(loop, props.selectName)}
        borderBottom={false}
        onChoose={() => onSelect?.(loop)}
        buttonText={FIND}
        onButton={() => onTest?.(loop)}
      />
    ));
  if (IsGroup)
    return listOf(item?.subDevices).map((member, i) => (
      <View key={i} style={styles.member}>
        <Text numberOfLines={2} style={[styles.memberName, { width: itemWidth - scale(120) }]}>
          {member.deviceNickName ?? member.nickName}
        </Text>
        {!props.hidesFind && <PillButton title={FIND} onPress={() => onTest?.(member)} />}
      </View>
    ));
}

const isChosen = (loop: object, selectName = "select") => (loop as Record<string, unknown>)[selectName] === true;

const FIND = "查找";
const styles = StyleSheet.create({
  lineAbove: { borderTopWidth: dimens.hairlineWidth, borderTopColor: colors.colorBorder },
  lineBelow: { borderBottomWidth: dimens.hairlineWidth, borderBottomColor: colors.colorBorder },
  title: { height: scale(50), justifyContent: "center", paddingHorizontal: scale(20) },
  titleText: { fontSize: dimens.fontSize14, fontWeight: "500", color: colors.colorFontMain },
  member: { height: scaleHeight(50), flexDirection: "row", alignItems: "center", paddingHorizontal: scale(15) },
  memberName: { paddingLeft: scale(20), fontSize: dimens.fontSize14, color: colors.colorFontMain },
  toggle: {
    width: scale(30),
    height: scale(30),
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
  },
  arrow: { width: scale(14), height: scale(14) },
});

/*
 * Small building blocks for the storage pages: a card with a bold line and a remark, a card with
 * the benefits of a plan, and a modal for the wait. They keep no state and take what changes from
 * their caller, so the modal lasts just as long as the caller draws it, and its countdown moves
 * only when a new title comes in.
 */
import * as React from "react";
import { Image, Modal, StyleSheet, Text, View } from "react-native";
import { colors, dimens, scale } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import { Loading } from "../widget/Loading";
import { strings } from "./strings";

/** A bold line above a remark. */
export const StatusCard = ({ children, remark }: { children: React.ReactNode; remark: string }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{children}</Text>
    <Text style={[styles.remark, styles.below]}>{remark}</Text>
  </View>
);

/**
 * Picture, name and remark of each benefit, in the order shown. The picture is a function that
 * RightView calls while drawing. The name is also the React key and so must not occur twice. `as
 * const` keeps each row a tuple; without it the three parts would share one mixed type, and the
 * call of `picture` wouldn't compile.
 */
const RIGHTS = [
  [images.smartDetection, strings.smartDetection, strings.allDayProtect],
  [images.cloudStorage, strings.cloudStorage, strings.multiProtect],
  [images.infiniteStorage, strings.infiniteStorage, strings.safe],
] as const;

/** What a plan brings. */
export const RightView = () => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {strings.rightTitle}
    </Text>
    <View style={styles.rights}>
      {RIGHTS.map(([picture, name, remark]) => (
        <View key={name} style={styles.right}>
          <Image source={picture()} style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.remark}>{remark}</Text>
        </View>
      ))}
    </View>
  </View>
);

/** Covers everything while the cloud is waited for; the back key does nothing. */
export const LoadingModal = ({ title }: { title: string }) => (
  <Modal visible transparent animationType="none" onRequestClose={() => {}}>
    <View accessibilityViewIsModal style={styles.mask}>
      <View style={styles.waiting}>
        <Loading />
        <Text style={styles.countdown}>{title}</Text>
      </View>
    </View>
  </Modal>
);

/**
 * The `minHeight` of the title keeps its line free when there is no text, so the card doesn't grow
 * once a status arrives. `flex: 1` gives the benefits columns of equal width. Tabular numerals are
 * equally wide, so the countdown doesn't shake from one second to the next.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    paddingVertical: scale(20),
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  title: { minHeight: scale(22), fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  remark: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  below: { marginTop: scale(8) },
  rights: { marginTop: scale(18), flexDirection: "row" },
  right: { flex: 1, alignItems: "center", gap: scale(4) },
  picture: { width: scale(48), height: scale(48), marginBottom: scale(4) },
  name: { fontSize: dimens.fontSize14, fontWeight: "bold", color: colors.colorFontMain },
  mask: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0, 0, 0, .4)" },
  waiting: { padding: scale(20), alignItems: "center", borderRadius: scale(18), backgroundColor: "#2b2e35" },
  countdown: { marginTop: scale(8), fontSize: dimens.fontSize14, fontVariant: ["tabular-nums"], color: colors.white },
});

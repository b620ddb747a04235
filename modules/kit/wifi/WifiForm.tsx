/*
 * Draws the network's name, the password field and, while `is24G` is false, a tip about the band.
 * All of it comes from the `HomeWifi` store, whose observable fields redraw the form, and edits go
 * back through the store's actions. A press on the network row just opens the phone's settings; a
 * new name appears only after something calls `getSSID` again. Taps are "handled" so that a button
 * reacts at once while the keyboard is open. The tip stands outside the `ScrollView` and so
 * doesn't scroll away.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { SectionHeader } from "../../base/widget/row/SectionHeader";
import type { HomeWifi } from "./HomeWifi";
import { PasswordInput } from "./PasswordInput";
import { strings } from "./resource/strings";

/** Asks for the Wi-Fi that a device is to join. The page adds the button that goes on. */
export const WifiForm = observer(({ wifi }: { wifi: HomeWifi }) => (
  <>
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <SectionHeader text={strings.wifi} />
      <TouchableOpacity accessibilityRole="button" onPress={() => wifi.selectWifi()} style={styles.network}>
        <Text numberOfLines={1} style={[styles.name, !wifi.ssid && styles.missing]}>
          {wifi.ssid || strings.chooseWifi}
        </Text>
        <Image source={images.icon_mine_next_down()} style={styles.arrow} />
      </TouchableOpacity>
      <SectionHeader text={strings.password} />
      <PasswordInput
        value={wifi.password}
        placeholder={strings.inputPassword}
        showPassword={wifi.showPassword}
        onChangeInputEvent={(password) => wifi.setPassword(password)}
        onChangeShowPasswordEvent={() => wifi.setShowPassword(!wifi.showPassword)}
      />
    </ScrollView>
    {!wifi.is24G && (
      <Text accessibilityLiveRegion="polite" style={styles.tip}>
        {strings.frequencyTip}
      </Text>
    )}
  </>
));

/**
 * `missing` follows `name` in the style array, so its colour wins while `ssid` is empty and the
 * prompt stands in for a name.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: dimens.outEdgeDistance, paddingBottom: scale(16) },
  network: {
    height: scale(50),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  name: { flex: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  missing: { color: colors.colorFontRemark },
  arrow: { width: scale(16), height: scale(16) },
  tip: { textAlign: "center", fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});

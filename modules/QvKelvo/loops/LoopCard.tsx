/*
 * Draws the card of one loop from three sources: the loop entry gives name and lights, the store
 * gives the values of switch and light, and the layout says whether the card is open and whether
 * it is the drop target. Presses go back to the store or the layout, which then cause the redraw;
 * the card keeps no state. Head, rows and footer stand directly below each other at the heights in
 * CARD, and CardLayout adds up the same heights to find the card under a dragged light.
 */
import { observer } from "mobx-react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { CustomSwitch, flushRight } from "../../base/widget/input/CustomSwitch";
import { DragHandle } from "../../base/widget/touch/DragScroll";
import { color_deviceToPer, color_perToControl, COLORSTEP, light_deviceToPer, perToNum } from "../../kit/light/scales";
import { KELVIN_RANGE, type LoopEntry, type LoopLight } from "../../kit/trackLight/loops";
import { loopSuffix } from "../commands";
import type { QvKelvoDetailSource } from "../QvKelvoDetailStore";
import { strings } from "../strings";
import { CARD, type CardLayout } from "./CardLayout";
import { LightRow } from "./LightRow";
import { isSameLight } from "./loopList";

/**
 * What a drag hands to the drop. The source is needed there because a light let go over its own
 * card is not moved.
 */
export interface CarriedLight {
  light: LoopLight;
  /** The number of the loop from which it was taken. */
  source: number;
}

interface LoopCardProps {
  loop: LoopEntry;
  store: QvKelvoDetailSource;
  layout: CardLayout;
}

/** One loop: its switch and its light, and when it is open the lights on it. A visitor can't move them or rename it. */
export const LoopCard = observer(function LoopCard({ loop, store, layout }: LoopCardProps) {
  const { loopNum, lightInfo } = loop;
  const mayEdit = !store.isVisitor();
  const renderLight = (light: LoopLight, i: number) => {
    // a row keeps its key, and so its finger, when the list is loaded anew; the cloud may list a light twice
    const twins = lightInfo.slice(0, i).filter((other) => isSameLight(other, light)).length;
    // Two equal entries get 0 and 1 at the end, so their keys differ; a key from the index alone
    // would change for every row below one that is moved away.
    const key = `${light.lightType} ${light.lightId} ${twins}`;
    const row = <LightRow key={key} light={light} onFind={() => void store.loops.searchDevice(light)} />;
    if (!mayEdit) return row;
    // The place is passed as a function, so it can be computed from the cards that are open at the
    // time of asking rather than at the time of drawing.
    return (
      <DragHandle<CarriedLight> key={key} item={{ light, source: loopNum }} top={() => layout.topOfRow(loopNum, i)}>
        {row}
      </DragHandle>
    );
  };
  // Without scaling, a closed card is 72 + 50 = 122 high and one open with three lights 72 + 3 *
  // 50 + 50 = 272; the next begins 12 further down. Anything added here that takes up height has
  // to be added in `CardLayout.places` too, or lights drop onto the wrong card. The mark comes
  // last so that it lies over the rest.
  return (
    <View style={styles.card}>
      <Head loop={loop} store={store} layout={layout} />
      {layout.isExpanded(loopNum) && lightInfo.map(renderLight)}
      <View style={styles.footer}>
        <FooterButton text={strings.adjust} onPress={() => store.light.open(loopSuffix(loopNum))} />
        {mayEdit && <View style={styles.divider} />}
        {mayEdit && <FooterButton text={strings.loopSettings} onPress={() => store.loops.setRenaming(loop)} />}
      </View>
      <TargetMark loopNum={loopNum} layout={layout} />
    </View>
  );
});

/**
 * An observer of its own, so a new brightness or switch value redraws the head without the rows
 * below it.
 */
const Head = observer(function Head({ loop: { loopNum, name, icon, lightInfo }, store, layout }: LoopCardProps) {
  const suffix = loopSuffix(loopNum);
  // A value the store doesn't have is reckoned as 0. Otherwise 350 from the device is shown as
  // 35%, and a ColorTemperature of 200 as 3300K.
  const percent = perToNum(light_deviceToPer(store.valueOfLoop("BrightValue", suffix) ?? 0));
  const temperature = color_deviceToPer(store.valueOfLoop("ColorTemperature", suffix) ?? 0);
  const kelvin = color_perToControl(temperature, { ...KELVIN_RANGE, step: COLORSTEP });
  const isExpanded = layout.isExpanded(loopNum);
  const count = `(${lightInfo.length})`;
  // The switch stands beside the touchable label and not in it, so that switching the loop doesn't
  // also open or close the card. Name and count are separate texts, since only the name may be cut
  // short; the accessibility label joins them again, with an empty string for a loop without a
  // name.
  return (
    <View style={styles.head}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isExpanded}
        onPress={() => layout.toggle(loopNum)}
        style={styles.label}
      >
        {!!icon && <Image source={{ uri: icon }} style={styles.icon} />}
        <View style={styles.words}>
          <View style={styles.line}>
            <View accessibilityLabel={`${name ?? ""}${count}`} style={styles.title}>
              <Text numberOfLines={1} style={[styles.titleText, styles.name]}>
                {name}
              </Text>
              <Text style={styles.titleText}>{count}</Text>
            </View>
            <Image source={isExpanded ? images.arrowUpIcon() : images.arrowDownIcon()} style={styles.arrow} />
          </View>
          <View style={styles.line}>
            <Text style={styles.value}>{`${percent}%`}</Text>
            <Text style={styles.value}>{`${kelvin}K`}</Text>
          </View>
        </View>
      </TouchableOpacity>
      <CustomSwitch
        viewStyle={flushRight}
        accessibilityLabel={`${name ?? ""}${strings.power}`}
        value={store.valueOfLoop("PowerSwitch", suffix) ?? 0}
        onPressEvent={() => void store.switchLoop(suffix)}
      />
    </View>
  );
});

/**
 * Takes an equal share of the footer: half for each of two buttons, the whole width when a visitor
 * sees just one.
 */
const FooterButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Text style={styles.buttonText}>{text}</Text>
  </TouchableOpacity>
);

/** A frame around the card onto which the dragged light would drop: all that a drag draws anew. */
const TargetMark = observer(function TargetMark({ loopNum, layout }: { loopNum: number; layout: CardLayout }) {
  return layout.target === loopNum && <View style={styles.mark} />;
});

const { borderRadius, innerEdgeDistance } = dimens;
/**
 * The hairline above the footer lies inside its fixed height and so adds nothing to the sum. The
 * mark is laid over the card, takes no room, and lets touches through to what is under it.
 */
const styles = StyleSheet.create({
  card: { marginBottom: CARD.gap, borderRadius, backgroundColor: colors.white },
  head: { height: CARD.head, flexDirection: "row", alignItems: "center", paddingRight: innerEdgeDistance },
  label: {
    flex: 1,
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(12),
    paddingHorizontal: innerEdgeDistance,
  },
  icon: { width: scale(44), height: scale(44) },
  words: { flex: 1, rowGap: scale(4) },
  line: { flexDirection: "row", alignItems: "center", columnGap: scale(8) },
  title: { flexShrink: 1, flexDirection: "row", alignItems: "baseline" },
  titleText: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  // a long one gives way to the number of lights
  name: { flexShrink: 1 },
  arrow: { width: scale(16), height: scale(16) },
  value: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain, fontVariant: ["tabular-nums"] },
  footer: {
    height: CARD.footer,
    flexDirection: "row",
    alignItems: "center",
    borderTopWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  button: { flex: 1, alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  buttonText: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  divider: { width: dimens.hairlineWidth, height: scale(16), backgroundColor: colors.colorBorder },
  mark: {
    ...StyleSheet.absoluteFill,
    borderRadius,
    borderWidth: 2,
    borderColor: colors.colorTheme,
    pointerEvents: "none",
  },
});

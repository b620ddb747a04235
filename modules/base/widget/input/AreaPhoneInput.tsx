import * as React from "react";
import { Image, Keyboard, StyleSheet, Text, TextInput, TouchableOpacity, View } from "react-native";
import { AREACODELIST, AREACODENORMAL } from "../../constant/account";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";

export interface AreaPhoneInputProps {
  /** The number to show: the field shows only what its owner gives back. */
  defaultValue?: string;
  /** The area to show; without it the field keeps the one that was chosen. */
  areaCode?: string;
  isCard?: boolean;
  /** Gets the chosen code, at each choice and before each report of the number. */
  onChangeAreaText?: (areaCode: string) => void;
  /** Gets the number without white space. */
  onChangeTelPhoneText?: (phone: string) => void;
}

/** A phone number, and the area that it belongs to. The open list of areas lies over what follows on the page. */
export function AreaPhoneInput(props: AreaPhoneInputProps) {
  const { defaultValue = "", isCard, onChangeAreaText, onChangeTelPhoneText } = props;
  const [isOpen, setOpen] = React.useState(false);
  const [chosen, setChosen] = React.useState(AREACODENORMAL);
  const areaCode = props.areaCode ?? chosen;
  // the field itself would count the blanks of a number from the contacts, and cut its end off
  const length = AREACODELIST[areaCode]?.length;

  const toggle = () => {
    Keyboard.dismiss();
    setOpen(!isOpen);
  };
  const choose = (code: string) => {
    toggle();
    setChosen(code);
    onChangeAreaText?.(code);
  };
  const changeNumber = (text: string) => {
    // the contacts of an iPhone put invisible marks of direction around a number
    const number = text.replace(/[\s\u202a-\u202e]/g, "");
    const isFull = defaultValue.length === length && number.length > length;
    onChangeAreaText?.(areaCode);
    onChangeTelPhoneText?.(isFull ? defaultValue : number.slice(0, length));
  };

  return (
    <View style={[styles.box, isCard && styles.card, isOpen && styles.open]}>
      <View style={[styles.top, isCard && !isOpen && styles.noLine]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityHint="选择区号"
          aria-expanded={isOpen}
          onPress={toggle}
          style={styles.area}
        >
          <Text style={styles.text}>{areaCode}</Text>
          <Image source={isOpen ? images.riseIcon() : images.dropDownIcon()} style={styles.arrow} />
        </TouchableOpacity>
        <TextInput
          accessibilityLabel="手机号码"
          value={defaultValue}
          placeholder="请输入手机号码"
          placeholderTextColor={colors.order.inputPlaceholder}
          keyboardType="numeric"
          onChangeText={changeNumber}
          style={[styles.text, styles.number]}
        />
      </View>
      {isOpen &&
        Object.entries(AREACODELIST).map(([code, { area }], index) => (
          <TouchableOpacity
            key={code}
            accessibilityRole="radio"
            aria-checked={code === areaCode}
            activeOpacity={1}
            onPress={() => choose(code)}
            style={[styles.entry, index > 0 && styles.lineAbove]}
          >
            <Text style={styles.entryText}>{code}</Text>
            <Text numberOfLines={1} style={[styles.entryText, styles.areaName]}>
              {area}
            </Text>
            <Image
              source={code === areaCode ? images.agreeSelectIcon() : images.agreeUnSelectIcon()}
              style={styles.tick}
            />
          </TouchableOpacity>
        ))}
    </View>
  );
}

const TOP = scaleHeight(60);
/** Top row and four entries. */
const OPEN = scaleHeight(280);
const styles = StyleSheet.create({
  box: { width: dimens.screenWidth, alignItems: "center", backgroundColor: colors.white, zIndex: 99 },
  card: { width: scale(343), borderRadius: dimens.borderRadius },
  // takes no more room than when closed, so that nothing below moves
  open: { height: OPEN, marginBottom: TOP - OPEN, boxShadow: "0 12px 24px rgba(23, 28, 38, 0.1)" },
  top: {
    width: scale(298),
    height: TOP,
    flexDirection: "row",
    alignItems: "center",
    borderBottomWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  noLine: { borderColor: "transparent" },
  area: { width: scale(63), height: TOP, flexDirection: "row", alignItems: "center" },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16), marginLeft: scale(2) },
  number: { flex: 1, paddingHorizontal: 0, paddingVertical: dimens.innerEdgeDistance },
  entry: { width: scale(298), height: scaleHeight(55), flexDirection: "row", alignItems: "center" },
  lineAbove: { borderTopWidth: dimens.hairlineWidth, borderColor: colors.colorBorder },
  entryText: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  areaName: { flex: 1, marginLeft: dimens.innerEdgeDistance },
  tick: { width: scale(24), height: scale(24) },
});

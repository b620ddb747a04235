/*
 * Draws the parts of the edit page below the text field: the pictures with a tile for adding one,
 * and a scrolling row of kinds of problem. Both are mobx observers that read the form given to
 * them and call its methods on a tap. They keep no state of their own, so a change to the form
 * redraws whichever part has read it.
 */
import { observer } from "mobx-react";
import { Image, Keyboard, ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { IconButton } from "../../base/widget/button/IconButton";
import { colors, dimens, images, scale } from "../resource";
import type { FeedbackForm } from "./FeedbackForm";
import { strings } from "./strings";

const texts = strings.form;
/**
 * The limit is kept by this view alone, which stops drawing the add tile; addEditFeedbackImage
 * doesn't count.
 */
const MOST_PICTURES = 4;

/** The pictures of a feedback, and the tile that adds one. */
export const Pictures = observer(function Pictures({ form }: { form: FeedbackForm }) {
  const pictures = form.editFeedbackImages;
  const add = () => {
    // The text field may still have the focus, so the keyboard is closed before the picker opens.
    Keyboard.dismiss();
    form.chooseImage();
  };
  // The key joins position and path, as one picture can be picked twice and its path would then
  // repeat. Labels count from 1 but positions from 0: 删除图片2 removes position 1. With up to two
  // pictures the add tile has its caption, with three only its icon, and with four it is gone.
  return (
    <View style={styles.pictures}>
      {pictures.map(({ path }, position) => (
        <View key={`${position} ${path}`}>
          <Image source={{ uri: path }} style={styles.picture} />
          <View style={styles.corner}>
            <IconButton
              label={`${texts.deletePicture}${position + 1}`}
              icon={images.feedbackDeleteIcon()}
              size={20}
              onPress={() => form.delEditFeedbackImage(position)}
            />
          </View>
        </View>
      ))}
      {pictures.length < MOST_PICTURES && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={texts.addPicture}
          onPress={add}
          style={styles.add}
        >
          <Image source={images.addFeedbackImgIcon()} style={styles.picture} />
          {/* beside the last tile it has no room */}
          {pictures.length < MOST_PICTURES - 1 && <Text style={styles.addText}>{texts.addPicture}</Text>}
        </TouchableOpacity>
      )}
    </View>
  );
});

/** The kinds of problem, which write themselves into the text. */
export const Types = observer(function Types({ form }: { form: FeedbackForm }) {
  // "handled" lets a chip take the tap while the keyboard is open; by default a ScrollView would
  // use that first tap to close the keyboard. The hitSlop widens the touch area by 8 above and
  // below the drawn chip.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.types}
      contentContainerStyle={styles.chips}
    >
      {texts.types.map((type) => {
        // The mark follows the list, not the text: a kind typed by hand isn't marked, and one
        // deleted by hand stays marked.
        const isChosen = form.editTypeSelectList.includes(type);
        return (
          <TouchableOpacity
            key={type}
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => form.toggleType(type)}
            style={[styles.chip, isChosen && styles.chosen]}
          >
            <Text style={[styles.chipText, isChosen && styles.chosenText]}>{type}</Text>
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
});

/**
 * The negative offsets of corner push the delete button beyond the picture's top right edge. A
 * chip's radius is half its height, 16 of 32, which makes its ends round, so change both together.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: "row", columnGap: scale(16), marginVertical: scale(16) },
  picture: { width: scale(64), height: scale(64), borderRadius: scale(8), backgroundColor: colors.colorWeakBorder },
  corner: { position: "absolute", top: -scale(8), right: -scale(8) },
  add: { flexDirection: "row", alignItems: "center", columnGap: scale(12) },
  addText: { fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  types: { borderTopWidth: dimens.hairlineWidth, borderTopColor: colors.colorBorder },
  chips: { columnGap: scale(10), paddingVertical: scale(16) },
  chip: {
    height: scale(32),
    justifyContent: "center",
    paddingHorizontal: scale(16),
    borderRadius: scale(16),
    backgroundColor: colors.colorWeakBorder,
  },
  chosen: { backgroundColor: colors.colorTheme },
  chipText: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  chosenText: { color: colors.white },
});

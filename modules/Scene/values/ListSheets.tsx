/*
 * Offers the values of a ScenePropertyListStore for choosing one, either as ticked rows or on a
 * wheel. ValueListSheet picks the form and supplies both with the same names and the same
 * `onChoose`, so a choice takes one path: into the draft by index, then on to `onSure`. Names and
 * values share their order, which is what makes the index valid in both.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { CardTick } from "../../base/widget/row/CardTick";
import { CommonSingleModal } from "../../base/widget/sheet/CommonSingleModal";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { FLOWTYPE } from "../model/constants";
import { textOf } from "../model/items";
import { colors, dimens, images, scale } from "../resource";
import type { SheetProps } from "./drafts";
import type { ScenePropertyListStore } from "./ScenePropertyListStore";

/**
 * Inclusive: an action with five values gets rows, with six the wheel.
 */
const MOST_ROWS = 5;

type Props = SheetProps<ScenePropertyListStore>;
/**
 * `onSure` is left out because the lists confirm through `onChoose`, which calls it.
 */
type ListProps = Omit<Props, "onSure"> & { names: string[]; onChoose: (index: number) => void };

/** A few values of an action stand in rows; more of them, and those of a condition, on a wheel. */
export function ValueListSheet({ onSure, ...sheet }: Props) {
  const { draft } = sheet;
  const names = draft.currentObjValueList.map(({ name }) => textOf(name));
  const List = draft.element.flow === FLOWTYPE.ACTION && names.length <= MOST_ROWS ? SwitchBottomModal : ValueWheel;
  // The index has to be in the draft before `onSure` runs, since the draft builds its items from
  // the chosen index.
  const choose = (index: number) => {
    draft.choose(index);
    onSure();
  };
  return <List {...sheet} names={names} onChoose={choose} />;
}

function SwitchBottomModal({ draft, visible, names, onChoose, onCancel }: ListProps) {
  // The card stays above the foot of the screen, with a scaled 40 as the least distance.
  const foot = useFoot();
  const rows = (
    <View style={[styles.card, { marginBottom: Math.max(foot, scale(40)) }]}>
      {names.map((name, i) => (
        <CardTick
          key={i}
          size="big"
          leftTitle={name}
          isTick={i === draft.savedIndex}
          rightIcon={images.tickIcon()}
          hiddenCircle
          borderBottom={i < names.length - 1}
          onPressEvent={() => onChoose(i)}
        />
      ))}
    </View>
  );
  return <Sheet visible={visible} onOutside={onCancel} onBack={onCancel} underStatusBar custom={rows} />;
}

function ValueWheel({ draft, visible, names, onChoose }: ListProps) {
  const sheet = React.useRef<CommonSingleModal>(null);
  // it closes itself, and opens again for the next draft
  React.useEffect(() => {
    // Visibility is passed on by calls on the ref instead of a prop. `draft` is a dependency as
    // well, so a new draft opens the wheel even if `visible` stayed true.
    if (visible) sheet.current?.onOpenModal(draft);
    else sheet.current?.onRequestClose();
  }, [draft, visible]);
  // A saved index of -1 becomes 0, so the wheel starts at the first value when the scene has none
  // that is offered.
  return (
    <CommonSingleModal
      ref={sheet}
      title={textOf(draft.currentObj.name) || undefined}
      data={names}
      chooseIndex={Math.max(draft.savedIndex, 0)}
      onSureChooseEvent={(_, index) => onChoose(index)}
    />
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: "center", overflow: "hidden", borderRadius: dimens.borderRadius, backgroundColor: colors.white },
});

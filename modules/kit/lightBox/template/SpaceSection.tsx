/*
 * Draws one space of the template list: a caption with an add button, then a card for each
 * template. Taps go back to the page through the three callbacks, and the section keeps no state
 * of its own. In edit mode the user's own templates get a delete button, while default ones look
 * the same as before.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import type { LightGroupTemplateEntry, TemplateSpace } from "../../../base/cloud/api/lightTemplate";
import { colors } from "../../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { BigWhiteButton } from "../../../base/widget/button/BigWhiteButton";
import { IconButton } from "../../../base/widget/button/IconButton";
import { PillButton } from "../../../base/widget/button/PillButton";
import { Caption } from "../../../base/widget/row/Caption";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardText } from "../../../base/widget/row/CardText";
import { isDefault } from "./spaces";
import { strings } from "./strings";
import { TemplateCard } from "./TemplateCard";

interface SpaceSectionProps {
  space: TemplateSpace;
  /** The user's own templates offer their deletion. */
  isEdit: boolean;
  /**
   * Serves both the button in the caption and the large one that an empty space shows.
   */
  onAdd: () => void;
  onOpen: (template: LightGroupTemplateEntry) => void;
  onDelete: (template: LightGroupTemplateEntry) => void;
}

/** A space in the list of templates. */
export function SpaceSection({ space, isEdit, onAdd, onOpen, onDelete }: SpaceSectionProps) {
  // An empty array and undefined differ below: for [] the large add button appears, while for
  // undefined the comparison with 0 is false and only the caption is drawn.
  const { spaceTemplateName = "", lightGroupTemplateVos: templates } = space;
  return (
    <View>
      <Caption text={spaceTemplateName}>
        <PillButton title={strings.add} onPress={onAdd} reach={AROUND} style={styles.add} textStyle={styles.addText} />
      </Caption>
      {templates?.length === 0 && (
        <CardGroup>
          <BigWhiteButton title={strings.addTemplate} buttonStyle={styles.first} onPressEvent={onAdd} />
        </CardGroup>
      )}
      {templates?.map((template, index) => {
        // One flag drives three things that belong together: the row's right icon is hidden, its
        // text gets extra room on the right, and the delete button is laid over that room. Without
        // the padding a long name would run under the button. The overlay is box-none, so taps
        // beside the icon still reach the card and open the template.
        const canDelete = isEdit && !isDefault(template);
        return (
          <TemplateCard key={index} template={template}>
            <CardText
              hiddenRightRowIcon={canDelete}
              size="big"
              leftTitle={template.lightGroupTemplateName}
              viewStyle={canDelete && styles.besideDelete}
              onPressEvent={() => onOpen(template)}
            />
            {canDelete && (
              <View pointerEvents="box-none" style={styles.delete}>
                <IconButton
                  label={strings.delete}
                  icon={images.icon_delete()}
                  size={22}
                  onPress={() => onDelete(template)}
                />
              </View>
            )}
          </TemplateCard>
        );
      })}
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because the component's body runs only
 * when it renders, after the module has been evaluated.
 */
const AROUND = { top: 20, bottom: 20, left: 20, right: 20 };
/**
 * The same edge serves as a negative margin, which moves the add button outwards, and as the
 * padding around the delete icon.
 */
const { innerEdgeDistance: edge } = dimens;
const styles = StyleSheet.create({
  add: { height: scale(44), marginRight: -edge, backgroundColor: colors.transparent },
  addText: { color: colors.colorTheme },
  first: { width: scale(343), height: scaleHeight(60) },
  besideDelete: { paddingRight: scale(54) },
  delete: { position: "absolute", top: 0, bottom: 0, right: 0, justifyContent: "center", paddingHorizontal: edge },
});

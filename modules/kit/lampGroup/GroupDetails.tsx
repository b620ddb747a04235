import * as React from "react";
import { StyleSheet, View } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { BigButton } from "../../base/widget/button/BigButton";
import { CollapsibleView } from "../../base/widget/list/CollapsibleView";
import { CardText } from "../../base/widget/row/CardText";
import { strings } from "./strings";

interface GroupDetailsProps {
  name: string;
  /** Gets what the user has typed, also nothing. */
  onName: (name: string) => void;
  /** At the foot of the page. */
  button?: { title: string; onPress: () => void };
  /** A row for each member. */
  children: React.ReactNode;
}

/** The content of a page that names a lamp group and lists its members. */
export function GroupDetails({ name, onName, button, children }: GroupDetailsProps) {
  return (
    <View style={styles.page}>
      <CardText
        leftTitle={strings.name}
        title={name || strings.nameTip}
        onPressEvent={() => CommonModal.showSinglePrompt(name, strings.nameTip, strings.sure, onName)}
      />
      <View style={styles.rest}>
        <CollapsibleView title={strings.groupDetail} viewStyle={styles.members} renderCustomContent={() => children} />
      </View>
      {button && <BigButton title={button.title} onPressEvent={button.onPress} />}
    </View>
  );
}

const { upAndDownSpacing } = dimens;
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", rowGap: upAndDownSpacing, paddingVertical: upAndDownSpacing },
  rest: { flex: 1 },
  members: { width: scale(343), maxHeight: "100%", backgroundColor: colors.white },
});

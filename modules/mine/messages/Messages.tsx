import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet } from "react-native";
import { PagedListView } from "../../base/widget/list/PagedListView";
import { ListEmpty } from "../../kit/family/ListEmpty";
import { colors, images } from "../resource";
import { CardSlice, type RowPlace } from "../../base/widget/row/CardSlice";
import { DeletableRow } from "../widget/DeletableRow";
import { type MessageItem, SHARE_STATE } from "./cloud";
import type { MessagePages } from "./MessagePages";
import { strings } from "./strings";

/** The next page is asked for when the end is a tenth of the visible length away. */
export const THRESHOLD = 0.1;

const STATE_TEXTS: Record<number, string> = {
  [SHARE_STATE.accepted]: strings.agreed,
  [SHARE_STATE.expired]: strings.expired,
};

export const NoMessages = () => <ListEmpty image={images.listEmptyImage()} title={strings.noMessages} />;

/** Give the same functions in every drawing: then only rows that have changed are drawn anew. */
interface MessageActions {
  list: MessagePages;
  /** Without it, a row takes a tap only in delete mode. */
  onOpen?: (message: MessageItem) => void;
  onDelete: (message: MessageItem) => void;
  onAgree: (message: MessageItem) => void;
}

/** The rows of a category. With `onRefresh` they can be pulled down, and the pull's indicator shows their loading. */
export const Messages = ({ onRefresh, ...actions }: MessageActions & { onRefresh?: () => void }) => (
  <PagedListView
    list={actions.list}
    onRefresh={onRefresh}
    showsRefresh={onRefresh && "always"}
    threshold={THRESHOLD}
    empty={<NoMessages />}
    renderItem={({ item, isFirst, isLast }) => <Row {...actions} message={item} isFirst={isFirst} isLast={isLast} />}
  />
);

const Row = observer(function Row(props: MessageActions & RowPlace & { message: MessageItem }) {
  const { list, message, isFirst, isLast, onOpen, onDelete, onAgree } = props;
  const state = Number(message.statusCode);
  const onPress = list.deleteMode.isOn ? onDelete : onOpen;
  return (
    <CardSlice isFirst={isFirst} isLast={isLast}>
      <DeletableRow
        borderBottom={!isLast}
        isDeleting={list.deleteMode.isOn}
        leftTitle={message.content}
        leftRemarkText={message.createTime}
        title={STATE_TEXTS[state]}
        onPressEvent={onPress && (() => onPress(message))}
        buttonText={state === SHARE_STATE.waiting ? strings.agree : undefined}
        buttonViewStyle={styles.agree}
        buttonTextStyle={styles.agreeText}
        buttonOnPressEvent={() => onAgree(message)}
      />
    </CardSlice>
  );
});

const styles = StyleSheet.create({
  agree: { backgroundColor: colors.colorTheme },
  agreeText: { color: colors.white },
});

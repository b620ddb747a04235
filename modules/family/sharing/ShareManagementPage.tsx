/*
 * Lists the invitations of one home, grouped into members and visitors, and lets the user cancel
 * them or invite somebody new. The store loads the groups for the route's `familyId`, and
 * `LoadView` chooses between the list and an invitation to add the first guest. The flag
 * `showShareCheck` in the store turns the rows into cancel buttons and changes the label in the
 * bar. Cancelling asks first and then goes through the store, which loads the list again.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { ShareEntry } from "../cloud";
import { colors, dimens, images, scale, strings } from "../resource";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";
import { ListEmpty } from "../../kit/family/ListEmpty";
import { EXPIRED, SHARESTATUS } from "./roles";
import type { ShareSection } from "./ShareManagementStore";

const texts = strings.Family.familyShare;

/** Everybody who was invited to a home, and what has become of the invitation. */
export class ShareManagementPage extends BasePage<Pick<Stores, "ShareManagementStore">, { familyId: Id }> {
  override navigationOptions(): NavigationBarProps {
    const { familyShareUserList, showShareCheck } = this.props.ShareManagementStore;
    const rightText = showShareCheck ? texts.rightFinishString : texts.rightString;
    // The store drops groups without entries, so one group or more means that there is at least
    // one invitation. Without any, the label is empty because there is nothing to manage.
    return {
      title: texts.shareManagement,
      rightText: familyShareUserList.value.length > 0 ? rightText : "",
      leftRightWidth: scale(60),
    };
  }

  override onRightPress(): void {
    const { ShareManagementStore: store } = this.props;
    // The same condition as for the label: a press on the empty corner must not switch the mode
    // unseen.
    if (store.familyShareUserList.value.length > 0) store.setShowShareCheck();
  }

  override onOpen(): void {
    const { ShareManagementStore: store, route } = this.props;
    this.holdStore(store, () => store.getFamilyShareList(route.params.familyId));
  }

  private readonly invite = () => {
    // Set to false outright rather than toggled, so the user comes back to a list where a tap
    // cancels nothing, whatever the mode was before.
    this.props.ShareManagementStore.setShowShareCheck(false);
    // No home is passed along: the next page takes it from the `invitation` in
    // `FamilyDetailStore`.
    this.props.navigation.navigate("FamilyMobileNumShare");
  };

  private async cancel(share: ShareEntry): Promise<void> {
    const { ShareManagementStore: store, route } = this.props;
    // Unless the user agrees, nothing is sent and the list stays as it is.
    if (await confirm({ message: texts.shareManagementDelDialog }))
      await store.delFamilyShareUser(route.params.familyId, share);
  }

  private renderShare(share: ShareEntry, position: number) {
    const { showShareCheck } = this.props.ShareManagementStore;
    // A code that the table doesn't know, say 105, gives neither text nor colour. The fallback
    // `{}` keeps the row on the page, where taking `undefined` apart would throw.
    const { text, color } = SHARESTATUS[share.statusCode] ?? {};
    // Converted first, so that "103" as a text counts just like the number 103.
    const isExpired = Number(share.statusCode) === EXPIRED;
    return (
      <CardText
        // somebody may have been invited more than once
        key={position}
        size="big"
        leftIcon={showShareCheck ? images.red_delete_icon() : undefined}
        leftIconStyle={[styles.delete, isExpired && styles.noMark]}
        leftTitle={share.userPhoneNo}
        leftRemarkText={share.dateTime}
        title={text}
        titleStyle={{ fontSize: dimens.fontSize12, color }}
        hiddenRightRowIcon
        onPressEvent={showShareCheck ? () => this.cancel(share) : undefined}
      />
    );
  }

  /**
   * The empty view and the button below the list share the handler `invite`, so both ways of
   * adding somebody also end the cancel mode.
   */
  override renderContent(): React.ReactNode {
    const empty = (
      <ListEmpty
        image={images.list_empty_image()}
        title={texts.shareManagementEmpty}
        btnText={texts.shareManagementAdd}
        onPressEvent={this.invite}
      />
    );
    return (
      <LoadView of={this.props.ShareManagementStore.familyShareUserList} empty={empty}>
        {(sections) => this.renderSections(sections)}
      </LoadView>
    );
  }

  /**
   * Titles serve as keys here, which works because the store gives its two groups different ones.
   * No heading stands without rows, as empty groups never get this far.
   */
  private renderSections(sections: ShareSection[]) {
    return (
      <PageScroll>
        <Caption text={texts.sharedTo} />
        {sections.map(({ title, subTitle, data }) => (
          <React.Fragment key={title}>
            <View style={styles.heading}>
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
              <Text style={styles.subTitle}>{subTitle}</Text>
            </View>
            <CardGroup>{data.map((share, position) => this.renderShare(share, position))}</CardGroup>
          </React.Fragment>
        ))}
        <CardButton title={texts.shareManagementAdd} adds onPress={this.invite} />
      </PageScroll>
    );
  }
}

/**
 * The heading is indented by the outer and the inner distance together.
 */
const styles = StyleSheet.create({
  heading: { marginTop: scale(16), marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance },
  title: dimens.Font(dimens.fontSize16, colors.colorTheme, dimens.setSpText(24)),
  subTitle: dimens.Font(dimens.fontSize12, colors.colorFontRemark, dimens.setSpText(18)),
  delete: { width: scale(24), height: scale(24) },
  // invisible, so that the rows stay aligned
  noMark: { opacity: 0 },
});

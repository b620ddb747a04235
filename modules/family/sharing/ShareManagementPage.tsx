import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { Id } from "../../base/cloud/records";
import { BasePage } from "../../base/page/BasePage";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadingView } from "../../base/widget/state/LoadingView";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { ShareEntry } from "../cloud";
import { colors, dimens, images, strings } from "../resource";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";
import { ListEmpty } from "../widget/ListEmpty";
import { EXPIRED, SHARESTATUS } from "./roles";

const texts = strings.Family.familyShare;

/** Everybody who was invited to a home, and what has become of the invitation. */
export class ShareManagementPage extends BasePage<Pick<Stores, "ShareManagementStore">, { familyId: Id }> {
  override navigationOptions(): NavigationBarProps {
    const { familyShareUserList, showShareCheck } = this.props.ShareManagementStore;
    const rightText = showShareCheck ? texts.rightFinishString : texts.rightString;
    return {
      title: texts.shareManagement,
      rightText: familyShareUserList.length > 0 ? rightText : "",
      leftRightWidth: dimens.scale(60),
    };
  }

  override onRightPress(): void {
    const { ShareManagementStore: store } = this.props;
    if (store.familyShareUserList.length > 0) store.setShowShareCheck();
  }

  override onOpen(): void {
    const { ShareManagementStore: store, route } = this.props;
    // an invitation sent from elsewhere has loaded its list too
    store.clearData();
    store.setFamilyId(route.params.familyId);
    void store.getFamilyShareList();
  }

  override onClose(): void {
    this.props.ShareManagementStore.clearData();
  }

  private readonly invite = () => {
    this.props.ShareManagementStore.setShowShareCheck(false);
    this.props.navigation.navigate("FamilyMobileNumShare");
  };

  private readonly cancel = (share: ShareEntry) => {
    const finish = () => CommonModal.showShort(texts.delShareSuccess);
    const fail = () => CommonModal.showShort(texts.delShareFail);
    CommonModal.showAlert("", texts.shareManagementDelDialog, [
      { text: strings.Family.familyDetail.cancelTxt },
      {
        text: strings.sure_string,
        onPress: () => this.props.ShareManagementStore.delFamilyShareUser(share, finish, fail),
      },
    ]);
  };

  private renderShare(share: ShareEntry, position: number) {
    const { showShareCheck } = this.props.ShareManagementStore;
    const { text, color } = SHARESTATUS[share.statusCode] ?? {};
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

  override renderContent(): React.ReactNode {
    const { familyShareUserList: sections, isLoading } = this.props.ShareManagementStore;
    if (isLoading) return <LoadingView />;
    if (sections.length === 0)
      return (
        <ListEmpty
          image={images.list_empty_image()}
          title={texts.shareManagementEmpty}
          btnText={texts.shareManagementAdd}
          onPressEvent={this.invite}
        />
      );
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

const { scale } = dimens;
const styles = StyleSheet.create({
  heading: { marginTop: scale(16), marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance },
  title: dimens.Font(dimens.fontSize16, colors.colorTheme, scale(24)),
  subTitle: dimens.Font(dimens.fontSize12, colors.colorFontRemark, scale(18)),
  delete: { width: scale(24), height: scale(24) },
  // only its place
  noMark: { opacity: 0 },
});

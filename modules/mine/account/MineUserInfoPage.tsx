/*
 * Shows the profile and lets the user change picture and name, open the security page or sign out.
 * MineMainStore holds what is shown and carries out the changes, so a saved name or picture comes
 * back to the page through the store. On opening, the page hands the store a user that is already
 * known, or else has it load one.
 */
import type * as React from "react";
import { Image, StyleSheet, Text } from "react-native";
import type { UserInfo } from "../../base/cloud/api/user";
import { askFilledName } from "../../base/dialog/askName";
import { choosePicture } from "../../base/dialog/choosePicture";
import type { UserStore } from "../../base/store/UserStore";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadFailed } from "../../base/widget/state/Blank";
import { EntryPage } from "../EntryPage";
import { colors, dimens, images, scale } from "../resource";
import { ExitButton } from "./ExitButton";
import type { ProfileStores } from "./MineMainStore";
import { strings } from "./strings";

const { UserInfo: texts } = strings;

/** The user's picture, name and number, as its opener knows them. */
export class MineUserInfoPage extends EntryPage<ProfileStores & { UserStore: typeof UserStore }, UserInfo> {
  protected override readonly pageTitle = texts.title;
  private readonly store = this.props.MineMainStore;

  override onOpen(): void {
    // The opener's params come before UserStore. With params of just `{ avatar: "old.png" }` the
    // avatar alone makes them known, and UserStore is passed over even if it holds a name and
    // number too.
    const { route, UserStore: user } = this.props;
    // a push knows no user, nor does a Mine tab whose load has failed
    const known = [route.params, user.userInfo].find((it) => it?.userName || it?.mobileNo || it?.avatar);
    // A known user is shown without a request. Objects without name, number or avatar don't count,
    // since an empty object is truthy and would otherwise give a blank profile.
    if (known) this.store.showProfile(known);
    else void this.store.getUserInfo();
  }

  /**
   * The picture goes straight to the store, which uploads it and saves the address it gets.
   */
  private readonly changeAvatar = () =>
    choosePicture(texts.changeAvatar, (picture) => this.store.uploadPersonHeadImage(picture));

  /**
   * The prompt starts with the present name and turns blanks away, but passes on a filled name as
   * typed, so " 大林" keeps its leading blank.
   */
  private readonly rename = () =>
    askFilledName(this.store.userName, strings.EditName.placeholder, (userName) =>
      this.store.updateUserInfo({ userName }),
    );

  /**
   * The number has no press event and no arrow, as it can't be changed here. After a failed load
   * the rows stay usable, with the retry beneath them.
   */
  override renderContent(): React.ReactNode {
    const { avatarLink, userName, mobileNo, user } = this.store;
    return (
      <PageScroll>
        <DebounceTouchableOpacity onPress={this.changeAvatar} style={styles.portrait}>
          <Image source={avatarLink ? { uri: avatarLink } : images.default()} style={styles.avatar} />
          <Text style={styles.change}>{texts.changeAvatar}</Text>
        </DebounceTouchableOpacity>
        <CardGroup>
          <CardText leftTitle={texts.userName} title={userName} onPressEvent={this.rename} />
          <CardText leftTitle={texts.mobileNo} title={mobileNo} hiddenRightRowIcon />
          <CardText
            leftTitle={texts.security}
            onPressEvent={() => this.props.navigation.navigate("MineSecurityPage")}
          />
        </CardGroup>
        {user.hasFailed && <LoadFailed compact onRetry={() => void user.reload()} />}
        <ExitButton title={texts.signOut} onPress={() => this.store.signOut()} />
      </PageScroll>
    );
  }
}

/**
 * The avatar's radius is half its side, 44 of 88, which makes it round.
 */
const styles = StyleSheet.create({
  portrait: { alignSelf: "center", alignItems: "center", padding: scale(20), rowGap: scale(12) },
  avatar: { width: scale(88), height: scale(88), borderRadius: scale(44), backgroundColor: colors.white },
  change: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});

/*
 * Shows one user of a lock, from where his picture, name and keys can be changed or he can be
 * deleted. The page keeps no state of its own: it draws the member and the overlay that the store
 * holds, and a tap puts an overlay into the store, opens another page or calls the store. As the
 * store has room for one overlay, the menu, the picture choice, the name input and the question
 * before deleting exclude each other. The store reports back only to close the page, once the user
 * is gone.
 */
import type * as React from "react";
import { Image, StyleSheet, View } from "react-native";
import type { Id } from "../../base/cloud/records";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { PageModal } from "../../base/widget/sheet/PageModal";
import { LoadView } from "../../base/widget/state/LoadView";
import type { LockUserKey } from "../cloud/records";
import { isAdmin, KEYROLE } from "../constant/keys";
import { ManagePage } from "../core/ManagePage";
import { colors, scale } from "../resource";
import { InputModal } from "../widget/InputModal";
import type { DozeZiduUserDetailSource } from "./DozeZiduUserDetailStore";
import { PAGETYPE } from "./DozeZiduUserNameStore";
import { headOf } from "./images";
import type { KeyKind } from "./keyGroups";
import { KeyMenu } from "./KeyMenu";
import { KeySection } from "./KeySection";
import { SelectImg } from "./SelectImg";
import { strings } from "./strings";

/** "用户详情": a user's picture, name and keys. */
export class DozeZiduUserDetailPage extends ManagePage<
  { DozeZiduUserDetailStore: DozeZiduUserDetailSource },
  { userId: Id }
> {
  protected readonly store = this.props.DozeZiduStore.DozeZiduUserDetailStore;

  protected override begin(): void {
    this.store.initData(this.props.route.params.userId);
  }

  /**
   * Called without an argument, getMemberDetail forgets the member before it loads, so an outdated
   * key list can't stay on show if the load fails.
   */
  protected override onLockBack(): void {
    void this.store.getMemberDetail();
  }

  /**
   * The isLoaded check matters because the store's placeholder member has isAdmin false: without
   * it an administrator would pass for deletable until the cloud has answered.
   */
  private get canBeDeleted(): boolean {
    const { member } = this.store;
    return this.isReady && member.isLoaded && !member.value.isAdmin;
  }

  override navigationOptions(): NavigationBarProps {
    const rightText = this.canBeDeleted ? strings.delete : undefined;
    return { title: strings.userDetail, rightText, rightTextStyle: styles.delete, leftRightWidth: scale(60) };
  }

  /**
   * Tests the same condition as the text in the bar, so a press while the member is being loaded
   * again opens nothing.
   */
  override onRightPress(): void {
    if (this.canBeDeleted) this.store.show({ kind: "delete" });
  }

  private readonly rename = () => {
    const { userId, member } = this.store;
    this.props.navigation.navigate("DozeZiduUserNamePage", {
      pageType: PAGETYPE.EDITUSER,
      userId,
      userName: member.value.nickName,
      // Carries the id from the time of the press. The store compares it with its current user and
      // ignores a name that comes for another one; otherwise the new name shows without a further
      // load.
      callback: (name) => this.store.changeUserName(userId, name),
    });
  };

  private async addKey(kind: KeyKind): Promise<void> {
    const { navigation, DozeZiduStore } = this.props;
    // The wait for the Bluetooth link can outlast the page, so isShown is asked after it;
    // otherwise a late link would open a page over whatever the user has gone to.
    if (!(await DozeZiduStore.DozeZiduBleStore.needLinkSuccess()) || !this.isShown) return;
    // Whatever is neither face nor cipher goes to the finger page. That holds because the store's
    // keyList leaves cards out.
    const route = kind === "face" ? "AddFacePage" : kind === "cipher" ? "AddPasswordPage" : "AddFingerPage";
    // The owner is worked out after the wait, from the keys known by then. An administrator
    // without a password gets keyRole superAdmin for a cipher; once he has one, the next cipher
    // goes to his virtualUserId with the user role.
    navigation.navigate(route, this.store.ownerFor(kind));
  }

  private menuOf(key: LockUserKey) {
    const { store } = this;
    const editPass = () =>
      this.props.navigation.navigate("EditPasswordPage", { keyRole: KEYROLE.superAdmin, keyId: key.lockUserNo });
    // An administrator's key can be neither unbound nor deleted here. That the key is a password
    // isn't tested: KeySection offers a menu on such a key only if its kind is cipher, and this
    // entry relies on that.
    if (isAdmin(key.lockUserNo)) return [{ title: strings.editPass, onPress: editPass }];
    return [
      { title: strings.unbind, onPress: () => store.unBindLock(key) },
      { title: strings.delete, onPress: () => store.deleteKey(key) },
    ];
  }

  protected renderBody(): React.ReactNode {
    const { store } = this;
    return (
      <LoadView of={store.member}>
        {({ nickName }) => (
          <>
            <PageScroll>
              <CardGroup>
                <View>
                  <CardText
                    size="big"
                    leftTitle={strings.userHead}
                    onPressEvent={() => store.show({ kind: "avatar" })}
                  />
                  <View style={styles.headPlace}>
                    <Image source={headOf(store.avatar)} style={styles.head} />
                  </View>
                </View>
                <CardText size="middle" leftTitle={strings.user} title={nickName} onPressEvent={this.rename} />
              </CardGroup>
              {store.keyList.map((group) => (
                <KeySection
                  key={group.kind}
                  group={group}
                  onName={(key) => store.show({ kind: "name", key })}
                  onMenu={(key, y) => store.show({ kind: "menu", key, y })}
                  onAdd={() => void this.addKey(group.kind)}
                />
              ))}
            </PageScroll>
            {this.renderOverlay()}
          </>
        )}
      </LoadView>
    );
  }

  private renderOverlay(): React.ReactNode {
    const { store } = this;
    const { overlay } = store;
    const hide = () => store.show();
    // Undefined unless the name input is open, which both hides the input and empties its value.
    const named = overlay?.kind === "name" ? overlay.key : undefined;
    return (
      <>
        {overlay?.kind === "menu" && <KeyMenu y={overlay.y} entries={this.menuOf(overlay.key)} onClose={hide} />}
        <SelectImg
          visible={overlay?.kind === "avatar"}
          onClose={hide}
          onItem={(address) => {
            hide();
            void store.saveUserIcon(address);
          }}
        />
        <InputModal
          visible={!!named}
          value={named?.lockUserNickname ?? ""}
          onCancel={hide}
          onSure={(name) => {
            // Clearing the overlay in the store doesn't touch named, a constant of this render, so
            // the key is still at hand for the next step.
            hide();
            if (named) store.updateKeyName(named, name);
          }}
        />
        <PageModal
          visible={overlay?.kind === "delete"}
          title={strings.user_delete}
          onCancel={hide}
          onSure={() => {
            hide();
            // The store calls back only if it still shows this user of this lock; after a move to
            // another user, a late deletion doesn't close that user's page.
            store.DeleteLockUserInfo(() => this.close());
          }}
        />
      </>
    );
  }
}

/**
 * headPlace lies over the picture row and takes no touches, so a tap on the picture reaches the
 * row beneath and opens the choice of pictures.
 */
const styles = StyleSheet.create({
  delete: { color: colors.red },
  headPlace: {
    position: "absolute",
    top: 0,
    bottom: 0,
    right: scale(36),
    justifyContent: "center",
    pointerEvents: "none",
  },
  head: { width: scale(44), height: scale(44), borderRadius: scale(22) },
});

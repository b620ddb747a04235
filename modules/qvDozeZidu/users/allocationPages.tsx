/*
 * Hands unassigned keys to a user in two steps. The first page collects ticks in the store's
 * choice, and the second sends them to the tapped user through setSelectUser. Both read the same
 * store, so the ticks outlive the change of page. Afterwards the user returns to the keys while
 * some are left, and otherwise to the list of users.
 */
import * as React from "react";
import { ScrollView } from "react-native";
import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardTick } from "../../base/widget/row/CardTick";
import { LoadView } from "../../base/widget/state/LoadView";
import { FootButton } from "../../base/widget/button/FootButton";
import { ManagePage } from "../core/ManagePage";
import { strings as common } from "../resource";
import type { DozeZiduUserManagerSource } from "./DozeZiduUserManagerStore";
import { images } from "./images";
import { strings } from "./strings";

type Stores = { DozeZiduUserManagerStore: DozeZiduUserManagerSource };

/** "未分配": ticks the keys that a user is to get. */
export class LockKeyListPage extends ManagePage<Stores> {
  protected override readonly pageTitle = strings.group_title;
  protected readonly store = this.props.DozeZiduStore.DozeZiduUserManagerStore;
  protected override readonly borrowsStore = true;

  protected override begin(): void {
    void this.store.getMemberList();
  }

  override onOpen(): void {
    super.onOpen();
    // The choice is filled by ticks, not by a load, so the loading function that goes with it does
    // nothing.
    this.holdStore(this.store.choice, () => {});
  }

  /**
   * Without a tick the next page would have nothing to send, so the user stays here and is told to
   * choose a key.
   */
  private readonly goOn = () => {
    if (this.store.choice.lockUserIds.length === 0) CommonModal.showShort(strings.needsKey);
    else this.props.navigation.navigate("LockUserListPage");
  };

  protected renderBody(): React.ReactNode {
    const { store } = this;
    const { choice } = store;
    // A key without a nickname is listed under the name of its kind. Ticks are read from the
    // choice, so setLockUserId alone changes what the row shows.
    return (
      <LoadView of={store.portal} isEmpty={() => store.noBindUserKeys.length === 0}>
        {() => (
          <>
            <ScrollView showsVerticalScrollIndicator={false}>
              <Caption text={strings.group_list_title} />
              {store.noBindUserKeys.map(({ kind, data }) => (
                <React.Fragment key={kind}>
                  <Caption text={strings.kinds[kind]} />
                  <CardGroup>
                    {data.map(({ lockUserId, lockUserNickname }) => (
                      <CardTick
                        key={lockUserId}
                        size="middle"
                        leftIcon={images.kinds[kind]()}
                        leftTitle={lockUserNickname || strings.kinds[kind]}
                        isTick={choice.lockUserIds.includes(lockUserId)}
                        onPressEvent={() => choice.setLockUserId(lockUserId)}
                      />
                    ))}
                  </CardGroup>
                </React.Fragment>
              ))}
            </ScrollView>
            <FootButton title={common.nextStep} onPress={this.goOn} />
          </>
        )}
      </LoadView>
    );
  }
}

/** "选择用户": a tap gives him the ticked keys. */
export class LockUserListPage extends ManagePage<Stores> {
  protected override readonly pageTitle = strings.chooseUser;
  protected readonly store = this.props.DozeZiduStore.DozeZiduUserManagerStore;
  protected override readonly borrowsStore = true;

  override onOpen(): void {
    super.onOpen();
    // The users come from a load of their own, apart from the portal that the key list shows.
    this.holdStore(this.store.userList, () => this.store.GetAllocateUserList());
  }

  private async allocate(virtualUserId: Id): Promise<void> {
    const { navigation } = this.props;
    // The answer can arrive after the user has gone back; without the check for focus, close or
    // navigate would then act on whatever page he is looking at. A failed allocation leaves him
    // here to try again.
    if (!(await this.store.setSelectUser(virtualUserId)) || !navigation.isFocused()) return;
    // With keys 7, 8 and 9 unassigned, giving away 7 closes this page and shows the other two;
    // giving away those as well goes to the list of users.
    if (this.store.noBindUserKeys.length > 0) this.close();
    else navigation.navigate("LockUserManagePage");
  }

  protected renderBody(): React.ReactNode {
    const { store } = this;
    return (
      <LoadView of={store.userList}>
        {(users) => (
          <PageScroll>
            <CardGroup>
              {users.map(({ virtualUserId, virtualUserNickname }) => (
                <CardTick
                  key={virtualUserId}
                  size="middle"
                  leftTitle={virtualUserNickname}
                  isTick={virtualUserId === store.virtualUserId}
                  onPressEvent={() => void this.allocate(virtualUserId)}
                />
              ))}
            </CardGroup>
          </PageScroll>
        )}
      </LoadView>
    );
  }
}

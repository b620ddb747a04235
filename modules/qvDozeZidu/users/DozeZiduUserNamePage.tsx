/*
 * Asks for the name of a new or an existing user, typed in or picked from ready-made tags. The
 * route's parameters go into the store at the start; from then on the input and the tags both
 * write the store's value and are drawn from it, so a tag is filled as soon as the text equals it,
 * even if typed. Saving goes through the store, and the page tells its caller and closes only
 * after a success.
 */
import type * as React from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { PillButton } from "../../base/widget/button/PillButton";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { Ground } from "../../base/widget/layout/Ground";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardInput } from "../../base/widget/row/CardInput";
import { FootButton } from "../../base/widget/button/FootButton";
import { USERNAME } from "../constant/keys";
import { ManagePage } from "../core/ManagePage";
import { colors, dimens, scale } from "../resource";
import { type DozeZiduUserNameSource, type Naming, PAGETYPE } from "./DozeZiduUserNameStore";
import { strings } from "./strings";

export class DozeZiduUserNamePage extends ManagePage<
  { DozeZiduUserNameStore: DozeZiduUserNameSource },
  Naming & { callback?: (name: string) => void }
> {
  protected readonly store = this.props.DozeZiduStore.DozeZiduUserNameStore;

  /**
   * A missing pageType counts as a new user, just as in the store's save.
   */
  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.pageType === PAGETYPE.EDITUSER ? strings.editUser : strings.addUser };
  }

  protected override begin(): void {
    this.store.initData(this.props.route.params);
  }

  private async save(): Promise<void> {
    // Read before the wait: the callback must get the name that was sent, not what may be typed
    // while the request runs.
    const { value } = this.store;
    // False stands for a refused empty name as well as for a failed request. Either way the page
    // stays open with the text kept.
    if (!(await this.store.save())) return;
    this.props.route.params.callback?.(value);
    this.close();
  }

  protected renderBody(): React.ReactNode {
    const { store } = this;
    return (
      <AboveKeyboard>
        <Ground onPress={() => Keyboard.dismiss()} style={styles.page}>
          <CardGroup>
            <CardInput value={store.value} placeholder={strings.enterName} onChangeEvent={(to) => store.setValue(to)} />
          </CardGroup>
          <View style={styles.tags}>
            {USERNAME.map((tag) => (
              <PillButton
                key={tag}
                title={tag}
                isFilled={tag === store.value}
                style={styles.tag}
                onPress={() => store.setValue(tag)}
              />
            ))}
          </View>
        </Ground>
        <FootButton title={strings.save} onPress={() => void this.save()} />
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: scale(16), padding: dimens.outEdgeDistance },
  tag: { borderWidth: dimens.hairlineWidth, borderColor: colors.colorBorder },
});

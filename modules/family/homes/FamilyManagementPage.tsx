import type * as React from "react";
import { askPlainName } from "../../base/dialog/askName";
import { BasePage } from "../../base/page/BasePage";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { CardText } from "../../base/widget/CardText";
import { LoadingView } from "../../base/widget/LoadingView";
import type { NavigationBarProps } from "../../base/widget/NavigationBar";
import { aboutFamily } from "../../kit/family/family";
import { strings } from "../resource";
import type { Stores } from "../stores";
import { Caption } from "../widget/Caption";
import { CardButton } from "../widget/CardButton";
import { FamilyCards } from "./FamilyCards";

const texts = strings.Family.familyManagement;

/** All homes of the user, each with the way to its own page. */
export class FamilyManagementPage extends BasePage<
  Pick<Stores, "FamilyListStore" | "FamilyManagementStore">,
  { firstPage?: string }
> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.Family.selectFamily.familyManagement };
  }

  override onLeftPress(): void {
    if (this.props.route.params?.firstPage === "FamilyManagementPage") BundlePlugin.closeBundle();
    else super.onLeftPress();
  }

  override onOpen(): void {
    void this.props.FamilyListStore.getFamilies();
  }

  private readonly addFamily = () => {
    const { FamilyListStore: list, FamilyManagementStore: store } = this.props;
    askPlainName("", texts.addFamilyPlaceholder, (name) => store.addFamily(name, () => void list.getFamilies()));
  };

  override renderContent(): React.ReactNode {
    const { FamilyListStore: store, navigation } = this.props;
    if (store.isLoading) return <LoadingView />;
    return (
      <>
        <Caption>{texts.myFamily}</Caption>
        <FamilyCards>
          {store.familyList.map((family) => (
            <CardText
              key={family.familyId}
              size="big"
              leftTitle={family.familyName}
              leftRemarkText={aboutFamily(family)}
              onPressEvent={() => navigation.navigate("FamilyDetail", { ...family })}
            />
          ))}
        </FamilyCards>
        <CardButton title={texts.addFamily} adds onPress={this.addFamily} />
      </>
    );
  }
}

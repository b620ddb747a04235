import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { BundlePlugin } from "../../base/plugin/BundlePlugin";
import { CardTick } from "../../base/widget/CardTick";
import { LoadingView } from "../../base/widget/LoadingView";
import type { NavigationBarProps } from "../../base/widget/NavigationBar";
import { aboutFamily } from "../../kit/family/family";
import { images, strings } from "../resource";
import type { Stores } from "../stores";
import { Caption } from "../widget/Caption";
import { CardButton } from "../widget/CardButton";
import { FamilyCards } from "./FamilyCards";

const texts = strings.Family.selectFamily;

/** Chooses the home in which the user acts. The tabs of the app take it up when the bundle closes. */
export class FamilySelectPage extends BasePage<Pick<Stores, "FamilyListStore">> {
  override navigationOptions(): NavigationBarProps {
    return { title: texts.pageTitle };
  }

  override onLeftPress(): void {
    BundlePlugin.closeBundle();
  }

  override onOpen(): void {
    void this.props.FamilyListStore.getFamilies();
  }

  override onClose(): void {
    this.props.FamilyListStore.clearData();
  }

  override renderContent(): React.ReactNode {
    const { FamilyListStore: store, navigation } = this.props;
    if (store.isLoading) return <LoadingView />;
    return (
      <>
        <Caption>{texts.familyNum(store.familyList.length)}</Caption>
        <FamilyCards>
          {store.familyList.map((family) => (
            <CardTick
              key={family.familyId}
              size="big"
              leftTitle={family.familyName}
              leftRemarkText={aboutFamily(family)}
              isTick={Boolean(family.selected)}
              rightIcon={images.tickIcon()}
              hiddenCircle
              onPressEvent={() => {
                if (!family.selected) void store.selectFamily(family.familyId);
              }}
            />
          ))}
        </FamilyCards>
        <CardButton title={texts.familyManagement} onPress={() => navigation.navigate("FamilyManagementPage")} />
      </>
    );
  }
}

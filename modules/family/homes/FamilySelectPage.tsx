/*
 * Lets the user pick the home in which they act, from the list that `FamilyListPage` loads and
 * lays out. A tap goes to `FamilyListStore`, which switches the home in the cloud and then loads
 * the list again. The tick follows `selected` in that list, so it moves when the new list arrives,
 * not at the tap.
 */
import type { CardBaseProps } from "../../base/widget/row/CardBase";
import { CardTick } from "../../base/widget/row/CardTick";
import type { Family } from "../../kit/family/cloud";
import { images, strings } from "../resource";
import { CardButton } from "../widget/CardButton";
import { FamilyListPage } from "./FamilyListPage";

const texts = strings.Family.selectFamily;

/** Chooses the home in which the user acts. */
export class FamilySelectPage extends FamilyListPage {
  protected override readonly pageTitle = texts.pageTitle;

  override onOpen(): void {
    this.holdStore(this.props.FamilyListStore, () => super.onOpen());
  }

  caption(count: number) {
    return texts.familyNum(count);
  }

  renderFamily({ familyId, selected = false }: Family, line: CardBaseProps) {
    const select = () => {
      // A tap on the home that is already chosen sends nothing.
      if (!selected) void this.props.FamilyListStore.selectFamily(familyId);
    };
    return <CardTick {...line} isTick={selected} rightIcon={images.tickIcon()} hiddenCircle onPressEvent={select} />;
  }

  renderButton() {
    const manage = () => this.props.navigation.navigate("FamilyManagementPage");
    return <CardButton title={texts.familyManagement} onPress={manage} />;
  }
}

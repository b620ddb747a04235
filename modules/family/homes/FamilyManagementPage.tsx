/*
 * Lists the user's homes, each leading to its own page, above a button that creates another.
 * Loading and layout come from `FamilyListPage`; this class fills in the caption, the row and the
 * button.
 */
import { askPlainName } from "../../base/dialog/askName";
import type { CardBaseProps } from "../../base/widget/row/CardBase";
import { CardText } from "../../base/widget/row/CardText";
import type { Family } from "../../kit/family/cloud";
import { strings } from "../resource";
import type { Stores } from "../stores";
import { CardButton } from "../widget/CardButton";
import { FamilyListPage } from "./FamilyListPage";

const texts = strings.Family.familyManagement;

/** All homes of the user, each with the way to its own page. */
export class FamilyManagementPage extends FamilyListPage<Pick<Stores, "FamilyListStore" | "FamilyManagementStore">> {
  protected override readonly pageTitle = strings.Family.selectFamily.familyManagement;

  private readonly addFamily = () => {
    const { FamilyListStore: list, FamilyManagementStore: store } = this.props;
    askPlainName("", texts.addFamilyPlaceholder, async (name) => {
      // `addFamily` puts nothing into the list, so the new home appears only through this reload.
      if ((await store.addFamily(name)).ok) await list.getFamilies();
    });
  };

  caption() {
    return texts.myFamily;
  }

  renderFamily(family: Family, line: CardBaseProps) {
    // The whole home travels as parameters, since the detail page fills its store from them and
    // doesn't ask the cloud.
    return <CardText {...line} onPressEvent={() => this.props.navigation.navigate("FamilyDetail", { ...family })} />;
  }

  renderButton() {
    return <CardButton title={texts.addFamily} adds onPress={this.addFamily} />;
  }
}

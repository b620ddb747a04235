/*
 * Ties the app's duties to the life of the tab: they begin once the base class has opened, start
 * their services at a reload, and end after the base class has closed, while the title comes from
 * the user store.
 */
import type { UserStore } from "../../base/store/UserStore";
import type { NavigationBarProps } from "../../base/widget/NavigationBar";
import { MainTab } from "../MainTab";
import { AppDuties } from "./AppDuties";

interface Stores {
  UserStore: typeof UserStore;
}

/** The user's home at a glance; so far its name alone. */
export class HomeTab extends MainTab<Stores> {
  private readonly duties = new AppDuties(this.props.navigation);

  override reload(): void {
    this.duties.startServices();
  }

  override onOpen(): void {
    super.onOpen();
    this.duties.begin();
  }

  override onClose(): void {
    super.onClose();
    this.duties.end();
  }

  override navigationOptions(): NavigationBarProps {
    return { hiddenLeft: true, title: this.props.UserStore.UserExtrasInfo.familyName };
  }
}

/*
 * Leads the user through making or changing one periodic password. AddCyclePassword collects the
 * digits and passes them to EditCyclePassword as route parameters, which fill the editing store.
 * RepeatDayPage works on that same store, so ticked days reach the editor without being passed
 * back. Nothing goes to the lock until the editor's right button calls `saveCyclePass`.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { DayPicker } from "../../base/widget/list/DayPicker";
import { ONCE } from "../../base/util/days";
import { REPEATNAME } from "../constant/keys";
import { ManagePage } from "../core/ManagePage";
import type { PasswordSteps } from "../enrolment/passwordStores";
import { PasswordView } from "../enrolment/views";
import { PasswordCard } from "../passwords/PasswordCard";
import { scale, strings as common } from "../resource";
import { InputModal } from "../widget/InputModal";
import { isPassword, repeatName } from "./cycleKey";
import type { CycleDraft, EditCyclePasswordSource } from "./EditCyclePasswordStore";
import { strings } from "./strings";
import { TimeSelectPicker } from "./TimeSelectPicker";

type Stores = { AddCyclePassWordStore: PasswordSteps; EditCyclePasswordStore: EditCyclePasswordSource };

/** Takes the digits, and gives its place to the editor. */
export class AddCyclePassword extends ManagePage<Stores> {
  protected override readonly pageTitle = strings.addTitle;
  protected readonly store = this.props.DozeZiduStore.AddCyclePassWordStore;

  protected renderBody(): React.ReactNode {
    // `replace` rather than `navigate`, so that going back from the editor leads to the list and
    // not to the digits again.
    const edit = (passWord: string) => this.props.navigation.replace("EditCyclePassword", { passWord });
    return <PasswordView store={this.store} heading={strings.addTitle} onPassword={edit} />;
  }
}

export class EditCyclePassword extends ManagePage<Stores, CycleDraft> {
  protected readonly store = this.props.DozeZiduStore.EditCyclePasswordStore;

  protected override begin(): void {
    // Fields missing from the parameters keep the store's present values. A new password brings
    // only `passWord`, so it starts with the default name, "once" and 08:00 to 22:00.
    this.store.initData(this.props.route.params);
  }

  /**
   * Decides alike whether the right button shows, whether it acts and whether the form is drawn.
   * The digits must be 6 to 12 in number, the same test that `sendCycleKey` makes before sending.
   */
  private get canSave(): boolean {
    return this.isReady && isPassword(this.store.passWord);
  }

  override navigationOptions(): NavigationBarProps {
    const rightText = this.canSave ? common.sure : undefined;
    return { title: strings.editTitle, rightText, leftRightWidth: scale(60) };
  }

  override onRightPress(): void {
    // A failed save answers false and leaves the page open with its values, so the user can simply
    // try again.
    if (this.canSave) void this.store.saveCyclePass().then((isSaved) => isSaved && this.close());
  }

  private readonly chooseDays = () => {
    // Must come before the navigation: it rebuilds the ticks from the saved `repeat`, which also
    // drops ticks left from a visit that was not confirmed.
    this.store.initCustomDay();
    this.props.navigation.navigate("RepeatDayPage");
  };

  protected renderBody(): React.ReactNode {
    const { store } = this;
    const { editing } = store;
    if (!this.canSave) return <NoDataWidget />;
    const row = (field: NonNullable<typeof editing>) => (
      <CardText size="middle" leftTitle={strings[field]} title={store[field]} onPressEvent={() => store.edit(field)} />
    );
    // One picker serves both times. With nothing or the name being edited this falls back to
    // `startTime`, which differs from `editing`, so the picker stays hidden.
    const time = editing === "endTime" ? editing : "startTime";
    return (
      <>
        <PageScroll>
          <PasswordCard kind="periodic" password={store.passWord} />
          <CardGroup>
            {row("passName")}
            <CardText
              size="middle"
              leftTitle={strings.repeat}
              title={repeatName(store.repeat)}
              numberLines={2}
              onPressEvent={this.chooseDays}
            />
            {row("startTime")}
            {row("endTime")}
          </CardGroup>
        </PageScroll>
        <InputModal
          visible={editing === "passName"}
          value={store.passName}
          onSure={(name) => store.setPassName(name)}
          onCancel={() => store.edit()}
        />
        <TimeSelectPicker
          visible={editing === time}
          title={strings[time]}
          time={store[time]}
          onSure={(chosen) => store.saveTime(time, chosen)}
          onCancel={() => store.edit()}
        />
      </>
    );
  }
}

/** The days of the password in the editor below. */
export class RepeatDayPage extends ManagePage<Stores> {
  protected override readonly pageTitle = strings.days;
  protected readonly store = this.props.DozeZiduStore.EditCyclePasswordStore;
  protected override readonly borrowsStore = true;

  protected renderBody(): React.ReactNode {
    const { store } = this;
    // Confirming with no day ticked makes `setRepeat` show a notice and answer false, which keeps
    // this page open.
    return (
      <DayPicker
        names={REPEATNAME}
        firstDay={ONCE}
        days={store.customDays}
        confirmText={common.sure}
        onToggle={(day) => store.setCustomDay(day)}
        onConfirm={() => store.setRepeat() && this.close()}
      />
    );
  }
}

/*
 * Covers one-time passwords on the screen: the list of those made, the details of one, and the
 * page that generates a new one. `OneTimePage` gives all three their title and opens them to
 * shared locks. The list passes the tapped record on as a route parameter, so the details need no
 * request. Generating has a store of its own, whose `hasGenerate` turns the page from its button
 * to the password and decides whether leaving asks first.
 */
import dayjs from "dayjs";
import type * as React from "react";
import { ScrollView } from "react-native";
import { confirm } from "../../base/dialog/confirm";
import { CardBase } from "../../base/widget/row/CardBase";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { FootButton } from "../../base/widget/button/FootButton";
import type { TempLockRecord } from "../cloud/records";
import { ManagePage } from "../core/ManagePage";
import { Notes } from "./Notes";
import { PasswordCard } from "./PasswordCard";
import type { CreateOneTimePasswordSource, OneTimePasswordSource } from "./stores";
import { strings } from "./strings";

/**
 * Gives "" for anything but a valid date string. Without the type check, undefined would make
 * `dayjs` take the present moment; without `isValid`, the text "Invalid Date" would show.
 */
const format = (time: unknown, pattern: string) =>
  typeof time === "string" && dayjs(time).isValid() ? dayjs(time).format(pattern) : "";

/**
 * Gives for example "05/01 08:00 - 05/01 08:30". The dash stays when one of the times is missing.
 */
const formatTime = ({ startTime, endTime }: TempLockRecord) =>
  [startTime, endTime].map((time) => format(time, "MM/DD HH:mm")).join(" - ");

/**
 * `Params` is the type of the route parameters; only the details page sets it.
 */
abstract class OneTimePage<Params extends object = object> extends ManagePage<
  { OneTimePasswordStore: OneTimePasswordSource; CreateOneTimePasswordStore: CreateOneTimePasswordSource },
  Params
> {
  protected override readonly pageTitle = strings.onePassTitle;
  protected override readonly isForShared = true;
}

/** The list of those that were made. */
export class OneTimePassword extends OneTimePage {
  protected readonly store = this.props.DozeZiduStore.OneTimePasswordStore;

  protected override begin(): void {
    // Not awaited: `LoadView` draws whatever state `tempLockList` is in, with `NoDataWidget` for
    // an empty list.
    void this.store.getTempLockList();
  }

  /**
   * The rows use their index as key, since two records can show the same times.
   */
  protected renderBody(): React.ReactNode {
    const { navigation } = this.props;
    return (
      <>
        <LoadView of={this.store.tempLockList} empty={<NoDataWidget remark={strings.none} />}>
          {(records) => (
            <ScrollView showsVerticalScrollIndicator={false}>
              <CardGroup>
                {records.map((item, i) => (
                  <CardText
                    key={i}
                    size="big"
                    leftTitle={formatTime(item)}
                    leftRemarkText={strings.validity}
                    onPressEvent={() => navigation.navigate("OneTimePasswordDetail", { item })}
                  />
                ))}
              </CardGroup>
            </ScrollView>
          )}
        </LoadView>
        <FootButton title={strings.add} onPress={() => navigation.navigate("CreateOneTimePassword")} />
      </>
    );
  }
}

export class OneTimePasswordDetail extends OneTimePage<{ item: TempLockRecord }> {
  protected readonly store = this.props.DozeZiduStore.OneTimePasswordStore;
  /**
   * The list uses the same store, so this page marks it as borrowed and starts no load of its own.
   */
  protected override readonly borrowsStore = true;

  protected renderBody(): React.ReactNode {
    // a push may name the page without a record
    const { tempKey, startTime, endTime }: Partial<TempLockRecord> = this.props.route.params.item ?? {};
    // An empty key counts as missing too: the card would otherwise offer a password without digits
    // to copy and share.
    if (!tempKey) return <NoDataWidget />;
    // The labels serve as React keys below, so they have to differ.
    const rows = [
      [strings.passName, strings.onePassTitle],
      [strings.validTime, format(startTime, "YYYY/MM/DD HH:mm")],
      [strings.ExpirationTime, format(endTime, "YYYY/MM/DD HH:mm")],
      [strings.validNum, strings.oneTime],
    ];
    return (
      <PageScroll>
        <PasswordCard kind="oneTime" password={tempKey} />
        <CardGroup>
          {rows.map(([label, value]) => (
            <CardBase key={label} leftTitle={label} title={value} />
          ))}
        </CardGroup>
      </PageScroll>
    );
  }
}

/** Makes one password for each visit. */
export class CreateOneTimePassword extends OneTimePage {
  protected readonly store = this.props.DozeZiduStore.CreateOneTimePasswordStore;

  /** Only the bar's button asks: the back key and the swipe just leave. */
  override onLeftPress(): void {
    // Without a password there is nothing to lose, so the page closes without a question.
    if (!this.store.hasGenerate) return this.close();
    // If the user doesn't agree, the page stays with the password still on it.
    void confirm({ title: strings.copyTips, sure: strings.alreadyCopy }).then((agrees) => agrees && this.close());
  }

  protected renderBody(): React.ReactNode {
    const { store } = this;
    // The button and the card exclude each other. Once a password is there the button is gone, so
    // the page can't make a second one; while an attempt has brought none, the button remains for
    // another try.
    return (
      <PageScroll
        button={
          !store.hasGenerate && (
            <FootButton title={strings.generate} onPress={() => void store.generatePasswordOnline()} />
          )
        }
      >
        {store.hasGenerate && <PasswordCard isBoxed kind="oneTime" password={store.generatePwd} />}
        <Notes lines={strings.marks} />
      </PageScroll>
    );
  }
}

/*
 * Builds the two pages on which a curtain setting gets one of a few values. Both come from one
 * function, which takes the title, the setting's key and the names of its values, and returns a
 * page class made for them. The tick lives in the page's own state, so nothing reaches the store
 * until the save button is pressed.
 */
import * as React from "react";
import { ScrollView } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { once } from "../../base/util/once";
import { CardGroup } from "../../base/widget/row/CardGroup";
import type { Setting } from "../../kit/curtain/CurtainStore";
import { strings as kit } from "../../kit/curtain/resource/strings";
import type { CurtainStores } from "../../kit/curtain/stores";
import { FootButton } from "../../base/widget/button/FootButton";
import { OptionRow } from "../../base/widget/row/OptionRow";
import { strings } from "../strings";

export interface Choices {
  title: string;
  setting: Setting;
  /** By value. */
  names: Record<number, string>;
}

const { powerStatus, motorSpeed } = strings.moreSet;
export const POWER_ON: Choices = { title: powerStatus, setting: "CurtainPowerOnStatus", names: strings.powerStatus };
export const SPEED: Choices = { title: motorSpeed, setting: "MoveSpeed", names: strings.moveSpeed };

/** The page of a setting with a few values. A tap only ticks; "保存" sends, also an unchanged value. */
const choicePage = ({ title, setting, names }: Choices) =>
  class ChoicePage extends BasePage<CurtainStores, object, { choice: number }> {
    /**
     * Copied once, when the page is built: a report that comes in later doesn't move the user's
     * tick.
     */
    override state = { choice: this.props.bundleModal.DeviceDetailStore.settings[setting] };

    override navigationOptions() {
      return { title };
    }

    async save(): Promise<void> {
      const store = this.props.bundleModal.DeviceDetailStore;
      const send = () => store.sendSetting(setting, this.state.choice, strings.setFail);
      // The key joins setting and device, so saves of different settings don't share one. Without
      // an answer, or with one that isn't ok, the page stays open with its tick and can send
      // again.
      if ((await once(`save ${setting} ${store.iotId}`, send))?.ok) this.goBackOnce();
    }

    /**
     * The keys of `names` come back as text, in rising order for whole numbers; Number makes them
     * comparable with the choice.
     */
    override renderContent() {
      return (
        <>
          <ScrollView showsVerticalScrollIndicator={false}>
            <CardGroup>
              {Object.entries(names).map(([value, name]) => (
                <OptionRow
                  key={value}
                  name={name}
                  isTicked={Number(value) === this.state.choice}
                  onPress={() => this.setState({ choice: Number(value) })}
                />
              ))}
            </CardGroup>
          </ScrollView>
          <FootButton title={kit.save} onPress={() => void this.save()} />
        </>
      );
    }
  };

export const CurtainPowerStatus = choicePage(POWER_ON);
export const CurtainMoveSpeed = choicePage(SPEED);

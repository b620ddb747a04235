import * as React from "react";
import { StyleSheet } from "react-native";
import { runAction } from "../../dialog/runAction";
import { strings } from "../../resource/strings";
import { AboveKeyboard } from "../../widget/layout/AboveKeyboard";
import { BigWhiteButton } from "../../widget/button/BigWhiteButton";
import { CardInput } from "../../widget/row/CardInput";
import { PageScroll } from "../../widget/layout/PageScroll";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { BasePage } from "../BasePage";
import { dimens } from "../../resource/dimens";

export interface SingleEditPageConfig {
  pageTitle: string;
  placeholder: string;
  /** Saves the text and leaves the page; taps are ignored meanwhile. The message of a failure is toasted. */
  saveApiEvent: (text: string) => Promise<void> | void;
}

export const BaseSingleEditPageConfig: Readonly<SingleEditPageConfig> = {
  pageTitle: "编辑",
  placeholder: "请输入...",
  saveApiEvent: () => {},
};

export interface SingleEditParams {
  editName?: string;
  /** Gets the text once it is saved. */
  callbackEvent?: (text: string) => void;
}

/** A page to edit one line of text. A derived page says what is edited, and how it is saved. */
export class BaseSingleEdit<
  Params extends SingleEditParams = SingleEditParams,
  Stores extends object = object,
> extends BasePage<Stores, Params, { inputTextValue: string }> {
  override state = { inputTextValue: this.props.route.params?.editName ?? "" };

  getInitData(): SingleEditPageConfig {
    return BaseSingleEditPageConfig;
  }

  override navigationOptions(): NavigationBarProps {
    return { title: this.getInitData().pageTitle };
  }

  readonly changeValue = (inputTextValue: string): void => this.setState({ inputTextValue });

  readonly saveAction = async (): Promise<void> => {
    const { saveApiEvent } = this.getInitData();
    await runAction({ key: `save ${this.props.route.key}` }, async () => saveApiEvent(this.state.inputTextValue));
  };

  /** The text is saved: tells the page that asked, and goes back to it. */
  protected finish(text: string): void {
    this.props.route.params.callbackEvent?.(text);
    this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    const { inputTextValue } = this.state;
    return (
      <AboveKeyboard>
        <PageScroll
          contentContainerStyle={styles.content}
          bar={
            <BigWhiteButton
              title={strings.sure_string}
              isCanClick={inputTextValue !== ""}
              onPressEvent={this.saveAction}
            />
          }
        >
          <CardInput
            defaultValue={inputTextValue}
            placeholder={this.getInitData().placeholder}
            onChangeEvent={this.changeValue}
          />
        </PageScroll>
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingTop: dimens.upAndDownSpacing },
});

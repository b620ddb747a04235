import { debounce } from "es-toolkit/function/debounce";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import type { ScreenWidgetsBody } from "./records";
import { ScreenSettingStore } from "./ScreenSettingStore";
import { screenSetting } from "./strings";

export type GatewayParams = FromLaunch<{ iotId: string }>;

/** A chooser whose "完成" puts the choice on the gateway's screen. After a refusal it stays, with its ticks. */
export abstract class AddingPage<Stores extends object, Params = unknown, State = unknown> extends BasePage<
  Stores,
  GatewayParams & Params,
  State
> {
  /** What to add; nothing when there is nothing to send. */
  protected abstract choice(): ScreenWidgetsBody | undefined;

  protected onAdded(): void {
    this.props.navigation.goBack();
  }

  /** Of a burst of presses only the first counts, however long the burst. */
  private readonly finish = debounce(() => void this.add(), 1000, { edges: ["leading"] });

  private async add(): Promise<void> {
    const { navigation, route } = this.props;
    const body = this.choice();
    const isAdded = body && (await ScreenSettingStore.cloudAddWightComponents(route.params.iotId, body));
    if (isAdded && navigation.isFocused()) this.onAdded();
  }

  override navigationOptions(): NavigationBarProps {
    return { title: this.pageTitle, rightText: screenSetting.finish };
  }

  override onRightPress(): void {
    this.finish();
  }
}

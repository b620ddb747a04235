/*
 * Shows how a replacement stands: one verdict for the whole, then a row for each configuration. It
 * reads these from the store that the choosing page has filled and started, so it loads nothing
 * itself. After a failure the user can start all of it again from the button, or a single
 * configuration from its row. Both ways go through startDeviceReplace, and the store's new state
 * brings the page up to date.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import type { ReplaceConfigItem } from "../../cloud/api/replacement";
import { CONFIGURE_STATUS, TOTAL_CONFIGURE_STATUS, type TotalConfigureStatus } from "../../constant/replacement";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { DeviceReplaceStore, ReplaceResultEntry } from "../../store/DeviceReplaceStore";
import { PageScroll } from "../../widget/layout/PageScroll";
import { BigButton } from "../../widget/button/BigButton";
import { NoDataWidget } from "../../widget/state/NoDataWidget";
import { PillButton } from "../../widget/button/PillButton";
import { throttle } from "../../util/throttle";
import { BasePage } from "../BasePage";

const { deviceReplace: texts } = strings;
const { configuring, configureFail, configureSuccess } = TOTAL_CONFIGURE_STATUS;

/**
 * Typed as a Record over the total status, so a status added there won't compile until it has a
 * picture and a text here. The pictures are functions and are called when the page draws.
 */
const verdicts: Record<TotalConfigureStatus, { picture: () => ImageSourcePropType; text: string }> = {
  [configuring]: { picture: images.icon_change, text: `${texts.deviceReplacing}...` },
  [configureFail]: { picture: images.bigUncheck, text: `${texts.replaceFail}!` },
  [configureSuccess]: { picture: images.bigCheck, text: `${texts.replaceSuccess}!` },
};

interface Stores {
  common: { DeviceReplaceStore: typeof DeviceReplaceStore };
}

/** Shows what has moved of a replacement. It begins none: a forged push can open this page. */
export class DeviceReplaceResult extends BasePage<Stores> {
  protected override readonly pageTitle = texts.deviceReplace;
  protected override readonly pageColor = colors.white;

  private readonly store = this.props.common.DeviceReplaceStore;

  /**
   * Made once as a field, so the throttle remembers the last press across redraws; made while
   * rendering, it would start afresh each time. The call passes no list, unlike a row's retry,
   * which passes its own configuration.
   */
  private readonly retryAll = throttle(() => void this.store.startDeviceReplace(), 1000);

  override renderContent(): React.ReactNode {
    const { allReplaceResult, configList, replaceResult } = this.store;
    // An empty list means that the store holds no replacement to show, as when the page is opened
    // without the choosing page; a verdict would then be about nothing.
    if (configList.length === 0) return <NoDataWidget />;
    const { picture, text } = verdicts[allReplaceResult];
    // The button exists only under a total failure. While the work runs or once it has succeeded,
    // the condition yields false and no button is drawn.
    return (
      <PageScroll
        button={
          allReplaceResult === configureFail && (
            <BigButton title={texts.fastReplace} viewStyle={styles.retryAll} onPressEvent={this.retryAll} />
          )
        }
      >
        <View aria-live="polite" style={styles.verdict}>
          <Image source={picture()} style={styles.picture} />
          <Text style={allReplaceResult === configuring ? styles.running : styles.ended}>{text}</Text>
        </View>
        {configList.map((config) => (
          <Configuration
            key={config.configId}
            config={config}
            result={replaceResult.get(config.configId)}
            onRetry={() => void this.store.startDeviceReplace([config])}
          />
        ))}
      </PageScroll>
    );
  }
}

interface ConfigurationProps {
  config: ReplaceConfigItem;
  /** None while it hasn't been tried. */
  result: ReplaceResultEntry | undefined;
  /**
   * The page binds this to [config], so a retry from one row doesn't name the others.
   */
  onRetry: () => void;
}

/**
 * Draws what it is given and reads no store: the page looks up the result by configId and passes
 * it in.
 */
function Configuration({ config, result, onRetry }: ConfigurationProps) {
  // A missing result, not a status, stands for work still to come and shows the loading icon. With
  // a result, configureFail gives the failure icon, the reason and a retry button; any other
  // status gives the success icon.
  const hasFailed = result?.status === CONFIGURE_STATUS.configureFail;
  const icon = !result ? images.icon_loading() : hasFailed ? images.icon_fail() : images.icon_success();
  return (
    <View style={styles.row}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.name}>{config.configName}</Text>
        {hasFailed && (
          <Text numberOfLines={2} style={styles.reason}>
            {`${texts.failReason}: ${result.message}`}
          </Text>
        )}
      </View>
      {hasFailed && <PillButton isDebounced title={texts.retry} onPress={onRetry} style={styles.retry} />}
    </View>
  );
}

/**
 * The style ended serves success and failure alike, so picture and words tell them apart. A row
 * has a minimum height rather than a fixed one, which lets it grow for a reason of two lines.
 */
const styles = StyleSheet.create({
  verdict: { alignItems: "center", paddingTop: scaleHeight(48), paddingBottom: scaleHeight(40) },
  picture: { width: scale(96), height: scale(96), marginBottom: scaleHeight(16) },
  running: { fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  ended: { fontSize: dimens.fontSize20, fontWeight: "bold", color: colors.colorFontMain },
  row: {
    minHeight: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    marginHorizontal: dimens.outEdgeDistance,
    paddingVertical: scaleHeight(10),
    borderBottomWidth: dimens.hairlineWidth,
    borderBottomColor: colors.colorBorder,
  },
  icon: { width: scale(20), height: scale(20), marginRight: scale(12) },
  texts: { flex: 1 },
  name: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  reason: { marginTop: scaleHeight(4), fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  retry: { marginLeft: scale(12), backgroundColor: colors.colorBackground },
  retryAll: { marginVertical: scaleHeight(20) },
});

/*
 * Shows the camera events of one day and one type, with two filters above the list. A filter only
 * raises a flag in the store; the calendar and the type sheet, drawn by onCustomizeView, follow
 * those flags and hand the choice back to the store, which lowers the flag and loads the list
 * anew. As on the records page, the rows share one player, which stops when the page is hidden.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { createStore } from "../../base/store/Store";
import { ClipPlayer } from "../clip/ClipPlayer";
import { MyVideo } from "../clip/MyVideo";
import { colors, dimens, images, scale } from "../resource";
import { cameraImages } from "../resource/cameraImages";
import { VideoBasePage } from "../video/VideoBasePage";
import { type DozeZiduEventRecordSource, STORAGE_DAYS } from "./DozeZiduEventRecordStore";
import { EventList } from "./EventList";
import { MyCalendar } from "./MyCalendar";
import { TypeSheet } from "./TypeSheet";

interface Stores {
  DozeZiduEventRecordStore: DozeZiduEventRecordSource;
}

/** Who has been at the door on one day. The live view opens it, or a push. */
export class DozeZiduVisitorPage extends VideoBasePage<Stores, { fromLiveVideo?: boolean }> {
  private readonly store = this.props.DozeZiduStore.DozeZiduEventRecordStore;
  private readonly player = createStore(ClipPlayer, () => this.isCovered);

  override onOpen(): void {
    // The store sets selectDay to the present day here, so the first list runs from midnight to
    // the end of today.
    this.holdStore(this.store, () => this.store.initData(this.iotId, "today"));
  }

  override onCatchUp(): void {
    void this.store.events.refreshQuietly();
  }

  override onHide(): void {
    this.player.stopPlay();
  }

  /** Opened by a push, it gives way to the lock's home page. */
  override onLeftPress(): void {
    const { navigation } = this.props;
    // A page without one below it in the stack can't go back, so it is replaced and doesn't stay
    // behind the home page.
    if (navigation.canGoBack()) this.goBackOnce();
    else navigation.replace("DozeZiduDetailPage");
  }

  /**
   * The text is the filter's present value, so the button itself shows what the list is narrowed
   * to.
   */
  private renderFilter(text: string, icon: ImageSourcePropType, open: () => void): React.ReactNode {
    return (
      <TouchableOpacity accessibilityRole="button" onPress={open} style={styles.filter}>
        <Text style={styles.text}>{text}</Text>
        <Image source={icon} style={styles.icon} />
      </TouchableOpacity>
    );
  }

  override renderContent(): React.ReactNode {
    const { store, player } = this;
    return (
      <>
        <View style={styles.filters}>
          {this.renderFilter(store.selectDay, cameraImages.icon_calendar(), () => store.setVisitorTimeModal(true))}
          {this.renderFilter(store.eventType.name, images.arrowDownIcon(), () => store.setTypeModal(true))}
        </View>
        <EventList events={store.events} player={player} />
        <MyVideo player={player} />
      </>
    );
  }

  /**
   * The store's setters for the two flags aren't bound and need the arrow functions;
   * changeEventType, getRecord and changeVisitorTime are bound and can be passed as they are. The
   * key builds a new calendar whenever selectDay changes, because MyCalendar reads dayString into
   * its state only once.
   */
  override onCustomizeView(): React.ReactNode {
    const { store } = this;
    return (
      <>
        <TypeSheet
          visible={store.typeModalVisible && this.isShown}
          chosen={store.eventType}
          onChoose={store.changeEventType}
          onCancel={() => store.setTypeModal(false)}
        />
        <MyCalendar
          key={store.selectDay}
          visible={store.showDayModal}
          dayString={store.selectDay}
          hasVideoTime={store.hasVideoTime.value}
          storageDay={STORAGE_DAYS}
          onMonthChange={store.getRecord}
          cancel={() => store.setVisitorTimeModal(false)}
          sure={store.changeVisitorTime}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  filters: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: scale(12) },
  filter: { height: scale(44), paddingHorizontal: scale(16), flexDirection: "row", alignItems: "center" },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  icon: { width: scale(18), height: scale(18), marginLeft: scale(6) },
});

/*
 * Lists the devices of the current home under a row with the home's name, which opens a sheet for
 * switching to another home. Opening the page starts two independent loads, the homes into
 * MineFamiliesStore and the devices into MineDevicesStore, and each part is drawn from its own
 * load. A choice in the sheet goes through the devices' store, which switches the home and loads
 * both lists again. A tap on a device leads to its own page.
 */
import * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { CommonSingleModal } from "../../base/widget/sheet/CommonSingleModal";
import { LoadFailed } from "../../base/widget/state/Blank";
import { LoadView } from "../../base/widget/state/LoadView";
import { EntryPage } from "../EntryPage";
import { CardList } from "../widget/CardList";
import type { DeviceEntry } from "./cloud";
import type { MineDevicesStore } from "./MineDevicesStore";
import type { MineFamiliesStore } from "./MineFamiliesStore";
import { strings } from "./strings";

interface Stores {
  MineDevicesStore: typeof MineDevicesStore;
  MineFamiliesStore: typeof MineFamiliesStore;
}

/** The devices of the current home, under its name. */
export class MineDevicesPage extends EntryPage<Stores> {
  protected override readonly pageTitle = strings.device_manage_title;
  private readonly store = this.props.MineDevicesStore;
  private readonly families = this.props.MineFamiliesStore;
  private readonly sheet = React.createRef<CommonSingleModal>();

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.load());
  }

  private readonly chooseFamily = () => {
    // Without any homes there is nothing to choose from, so the sheet stays shut.
    if (this.families.familyList.value.length > 0) this.sheet.current?.onOpenModal();
  };

  private readonly switchFamily = (_name: unknown, index: number) => {
    // The sheet answers with a position in familyList, because names may repeat or be empty. The
    // list may have been reloaded in the meantime, hence the check.
    const family = this.families.familyList.value[index];
    if (family) void this.store.switchFamily(family.familyId);
  };

  private open(entry: DeviceEntry): void {
    // With no known current home isOwner is sent as true. MineDeviceInfoPage asks UserStore about
    // rights and passes these parameters on to DeviceReplace.
    this.props.navigation.navigate("MineDeviceInfoPage", { ...entry, isOwner: this.families.current?.isOwner ?? true });
  }

  override renderContent(): React.ReactNode {
    const { familyList, current } = this.families;
    // without a network both fail: one retry then serves both
    if (familyList.hasFailed && this.store.deviceManagementList.hasFailed)
      return <LoadFailed onRetry={() => this.store.load()} />;
    // One row serves as content, loading and empty view, so the name keeps its place while the
    // homes load. An empty name also gives way to unknownFamily.
    const family = (
      <CardGroup>
        <CardText leftTitle={current?.familyName || strings.unknownFamily} onPressEvent={this.chooseFamily} />
      </CardGroup>
    );
    return (
      <>
        <LoadView of={familyList} compact loading={family} empty={family}>
          {() => family}
        </LoadView>
        {/* the host's indicator stands for the loading */}
        <LoadView of={this.store.deviceManagementList} loading={null}>
          {(devices) => (
            <CardList
              rows={devices}
              keyOf={({ iotId }) => iotId}
              renderRow={(entry, { isLast }) => (
                <CardText
                  leftTitle={entry.deviceNickName}
                  borderBottom={!isLast}
                  onPressEvent={() => this.open(entry)}
                />
              )}
            />
          )}
        </LoadView>
      </>
    );
  }

  override onCustomizeView(): React.ReactNode {
    // The current home is found in this same array, so indexOf can compare by identity. Nameless
    // homes stay in the data as "", which keeps positions in step with switchFamily.
    const { familyList, current } = this.families;
    return (
      <CommonSingleModal
        ref={this.sheet}
        title={strings.switchFamily}
        data={familyList.value.map(({ familyName }) => familyName ?? "")}
        chooseIndex={current ? familyList.value.indexOf(current) : 0}
        onSureChooseEvent={this.switchFamily}
      />
    );
  }
}

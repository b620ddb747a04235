/*
 * Extends the shared connecting page with a foldable card of the units behind the gateway. The
 * store loads them after the gateway has joined and also keeps whether the card is folded, so the
 * page only draws what it finds there.
 */
import * as React from "react";
import { BaseConnectDevicePage } from "../road/BaseConnectDevicePage";
import { FoundCaption, FoundCard, FoundRow } from "../road/FoundDevices";
import type { ACConnectDeviceStore } from "./ACConnectDeviceStore";

/** Ends with the units that came with the gateway. */
export class ACConnectDevicePage extends BaseConnectDevicePage<ACConnectDeviceStore> {
  protected override renderBindSuccessContent(): React.ReactNode {
    const { foundUnits, foldView } = this.store;
    const { master } = this.store.topoInfo.value;
    // The units may come later or not at all; until then no caption counts zero devices.
    if (foundUnits.length === 0) return null;
    return (
      <>
        <FoundCaption count={foundUnits.length} />
        <FoundCard
          picture={master?.purposeIcon}
          name={master?.nickName}
          count={foundUnits.length}
          isOpen={!foldView}
          onPress={() => this.store.setFoldView(!foldView)}
        >
          {foundUnits.map(({ elementId, nickName, purposeIcon, roomName }) => (
            <FoundRow key={elementId} picture={purposeIcon ?? ""} name={nickName} remark={roomName ?? ""} />
          ))}
        </FoundCard>
      </>
    );
  }
}

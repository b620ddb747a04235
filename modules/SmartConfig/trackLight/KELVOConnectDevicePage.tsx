/*
 * Shows the track lights that were found once the controller is bound, grouped by loop. The store
 * keeps the loops and which are unfolded; the page only draws them and passes taps back.
 */
import * as React from "react";
import { PillButton } from "../../base/widget/button/PillButton";
import { images, strings } from "../resource";
import { BaseConnectDevicePage } from "../road/BaseConnectDevicePage";
import { FoundCaption, FoundCard, FoundRow } from "../road/FoundDevices";
import type { KELVOConnectDeviceStore } from "./KELVOConnectDeviceStore";

/** Ends with the lights on each loop; each can be made to show itself. */
export class KELVOConnectDevicePage extends BaseConnectDevicePage<KELVOConnectDeviceStore> {
  /**
   * The caption counts lights, not loops: loops with 3 and 2 lights give 5. A card's tap folds its
   * loop by `loopNum`, while a row's button sends that light a command through the mesh.
   */
  protected override renderBindSuccessContent(): React.ReactNode {
    const { store } = this;
    const { foundLoops } = store;
    // Also covers the time before the survey has filled the store.
    if (foundLoops.length === 0) return null;
    return (
      <>
        <FoundCaption count={foundLoops.reduce((sum, { lightNum }) => sum + lightNum, 0)} />
        {foundLoops.map(({ loopNum, lightNum, lightInfo, name, icon }) => (
          <FoundCard
            key={loopNum}
            picture={icon}
            name={name}
            count={lightNum}
            isOpen={store.unfoldedLoopNum.includes(loopNum)}
            arrow={images.arrowUpIcon()}
            onPress={() => store.unfoldLoop(loopNum)}
          >
            {lightInfo.map((light) => (
              <FoundRow key={`${light.lightType} ${light.lightId}`} name={light.name}>
                <PillButton isDebounced title={strings.search} onPress={() => store.searchDevice(light)} />
              </FoundRow>
            ))}
          </FoundCard>
        ))}
      </>
    );
  }
}

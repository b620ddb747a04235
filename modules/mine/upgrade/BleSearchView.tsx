import * as React from "react";
import { Blank } from "../../base/widget/state/Blank";
import { images } from "../resource";

/** Says what a scan is doing or lacks; a tap starts another. Spare: the local tab shows its rows while it scans. */
export const BleSearchView = ({ searchTip, onPress }: { searchTip: string; onPress: () => void }) => (
  <Blank picture={images.scanning()} text="" action={searchTip} onPress={onPress} />
);

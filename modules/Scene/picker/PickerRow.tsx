/*
 * Draws one entry of a picker's list, either as a single row to tick or as a panel that unfolds to
 * a row for each member. Whether a panel is open comes from the store, while ticks are asked of
 * the page through `Ticking`, so the rows hold no state of their own.
 */
import { observer } from "mobx-react";
import { View } from "react-native";
import { DeviceChoice } from "../../base/widget/list/DeviceChoice";
import { ExpandPanel } from "../../base/widget/list/ExpandPanel";
import { sendSearch } from "../findDevice";
import { textOf } from "../model/items";
import type { Entry } from "./entries";
import type { SceneIntelligentRoomListStore } from "./SceneIntelligentRoomListStore";
import { strings } from "./strings";

/** What tells the two pickers apart. */
export interface Ticking {
  isTicked(entry: Entry, isMember: boolean): boolean;
  onSelect(entry: Entry): void;
}

interface RowProps {
  entry: Entry;
  width: number;
  ticking: Ticking;
}

/** A device; or a light group or track light, which unfolds to its members. */
export function PickerRow({ store, ...row }: RowProps & { store: SceneIntelligentRoomListStore }) {
  const { entry } = row;
  // A track light gets a panel even without members, and no tick in its title; a light group can
  // be ticked there as a whole.
  if (!entry.members && entry.kind !== "bus") return <Tick {...row} />;
  // One handler serves both directions, as the store knows whether the entry is unfolded.
  const fold = () => store.onSectionHeader(entry);
  return (
    <ExpandPanel
      show={store.isUnfolded(entry)}
      borderBottom
      IsBus={entry.kind === "bus"}
      item={{ deviceNickName: textOf(entry.device.nickName) }}
      titlePanel={entry.kind === "group" ? () => <Tick {...row} /> : undefined}
      onExpand={fold}
      onShrink={fold}
    >
      <View>
        {entry.members?.map((member, i) => (
          <Tick key={i} {...row} entry={member} owner={entry} />
        ))}
      </View>
    </ExpandPanel>
  );
}

/**
 * As an observer it tracks the observables that `isTicked` reads while it renders, so a changed
 * tick can redraw the row by itself. `owner` is set only for members: under a group the row is
 * inset and leaves out its room, under a track light it does neither.
 */
const Tick = observer(function Tick({ entry, owner, width, ticking }: RowProps & { owner?: Entry }) {
  const { device } = entry;
  return (
    <DeviceChoice
      width={width}
      picture={textOf(device.purposeImageUrl)}
      name={textOf(device.nickName)}
      room={owner?.kind === "group" ? undefined : textOf(device.roomName)}
      isChosen={ticking.isTicked(entry, !!owner)}
      isInset={owner?.kind === "group"}
      borderBottom={!owner && !entry.members}
      onChoose={() => ticking.onSelect(entry)}
      buttonText={device.hasSearchBtn ? strings.search : undefined}
      onButton={() => sendSearch(device)}
    />
  );
});

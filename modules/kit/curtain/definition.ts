import type * as React from "react";
import type { CurtainAction } from "./angle";
import type { DragRule } from "./picture/geometry";
import type { CurtainCommand } from "./properties";

export interface ActionControlsProps extends CurtainAction {
  onChange: (change: Partial<CurtainAction>) => void;
}

/** What differs between the kinds of curtain motor. */
export interface CurtainDefinition {
  /** A sheer curtain: it is drawn with vanes, and its schedules carry an angle. */
  hasVanes: boolean;
  drag: DragRule;
  /** Milliseconds for which a new opening or angle waits for the next one, before it is sent. */
  sendDelay: number;
  /** The text under the picture is hidden in a run, until the motor reports; the opening at which a run ends is kept. */
  trustsRun: boolean;
  buttonNames: Record<CurtainCommand, string>;
  /** What is read when the mesh link comes up. */
  meshReads: readonly string[];
  /** Panel and settings say whether a schedule or a countdown is set. */
  tellsTimers: boolean;
  timing: {
    /** Only the schedules of the opening are asked for, not all of the device. */
    asksByElement: boolean;
    betweenDays: string;
    beforeAction: string;
    /** The editor begins with a card that names the kind of schedule. */
    namesKind: boolean;
    /** The content of the sheet in which an action is chosen. */
    ActionControls: React.ComponentType<ActionControlsProps>;
  };
}

/** The identifiers of a curtain motor's properties. */
export const PROPERTY_NAME = {
  /** One of `CONTROL`. In a report, open and close mean that the motor still runs. */
  CURTAIN_CONRTOL: "CurtainConrtol",
  /** The opening in percent: 0 is closed. */
  CURTAIN_POSITION: "CurtainPosition",
  /** The vanes' angle in degrees: at 90 they stand square to the window. */
  FLIP_ANGLE: "FlipAngle",
  /** 1: the motor knows the length of its rail. */
  CURTAIN_TRIP_STATUS: "CurtainTripStatus",
  /** 1: a pull by hand starts the motor. */
  CURTAIN_PULL: "CurtainPull",
  INDICATOR_LIGHT: "IndicatorLight",
  CURTAIN_OPEN_BORDER_SET: "CurtainOpenBorderSet",
  /** When power returns: 0 stay, 1 open, 2 close. */
  CURTAIN_POWER_ON_STATUS: "CurtainPowerOnStatus",
  /** 1 slow to 3 fast. */
  MOVE_SPEED: "MoveSpeed",
  /** 1 takes a remote control for ten seconds, 0 forgets all of them. */
  REMOTE_ALIGNMENT: "RemoteAlignment",
  /** One of `MODE`. */
  MODE: "Mode",
} as const;

export const CONTROL = { open: 1, pause: 2, close: 0 } as const;
export type CurtainCommand = keyof typeof CONTROL;

export const MODE = { reverse: 351, calibrate: 352 } as const;

/** "normal": two panels that part in the middle. Else one panel, which gathers at that side. */
export type CurtainType = "normal" | "left" | "right";

export const typeOfStyle = (style: unknown): CurtainType => (style === 2 ? "left" : style === 3 ? "right" : "normal");

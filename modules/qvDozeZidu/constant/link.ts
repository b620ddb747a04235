/** Where the host delivers the lock's messages. The spelling of `message` is the host's. */
export const QV_BLUETOOTH_EVENT = { listen_type: "qv_bluetooth_event", message: "LANBLE_BLUEOOTHT_MESSAGE" } as const;

/** The host's channel for messages that it passes to the lock unread. */
export const PASSTHROUGH = "penetrate";

/** Seconds that the user waits for a link. */
export const BLUETOOTH_LINK_TIME = 30;
/** Milliseconds between a failed or lost link and the next attempt. */
export const RECONNECTTIME = 3000;
/** Milliseconds that the administrator has to show his key to the lock. */
export const REQUESTADMIN = 15_000;

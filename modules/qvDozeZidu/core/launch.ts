/** What a device's card or a push opens the bundle with. A push gives only `iotId`. */
export interface LockLaunch {
  iotId?: string;
  elementIdentifier?: string;
  globalProductId?: string | number;
}

/** Every page finds the launch parameters among its own. */
type Routed = { props: { route: { params?: object } } };

export const launchOf = (page: Routed): LockLaunch => page.props.route.params ?? {};

export function iotIdOf(page: Routed): string {
  const { iotId } = launchOf(page);
  return typeof iotId === "string" ? iotId : "";
}

/** The names by which the host opens the program's screens. */
export const BUNDLE_NAMES = [
  "FantasyCurtain",
  "GatewayScreenPanel",
  "QvKelvo",
  "MeshDimmerSwitch",
  "MeshSceneSwitch",
  "RGBLamp",
  "Scene",
  "Sensor",
  "SingleLamp",
  "SmartConfig",
  "SocketGateWayMesh",
  "ZeroFire",
  "airCondition",
  "curtainPanel",
  "family",
  "qvCurtainMesh",
  "qvDozeZidu",
  "qvMeshSocket",
  "main",
  "mine",
] as const;

export type BundleName = (typeof BUNDLE_NAMES)[number];

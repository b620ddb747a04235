/** What differs between the kinds of switch that share this kit's stores and pages. */
export interface SwitchDefinition {
  /** The bundle, and the tag of its lines in the log. */
  name: "MeshDimmerSwitch" | "MeshSceneSwitch";
  /** The field of the all-close key that its rule carries as scene number. Switches in homes may rely on either. */
  allCloseNumber: "id" | "localSceneId";
  /** The all-close key may be saved without any room. */
  allowsNoRooms: boolean;
  /** Both cards of "编辑按键" lead to a scene of the key's own; else to the rooms and to the choice of a scene. */
  editsOwnScenes: boolean;
  /** The switch and the devices of a key's own scene meet in the switch's multicast group. */
  groupsOwnScene: boolean;
}

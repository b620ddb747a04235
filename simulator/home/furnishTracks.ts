import { busOf, flood, spot } from "./Bus";
import type { Home } from "./Home";
import { trackLight } from "./products/trackLight";

/** Lights of two types, some with the same id. Scenes that are furnished afterwards take in all their loops. */
export function clipInTrackLights(home: Home): void {
  busOf(home.device("客厅轨道灯")).install(
    [spot(1), spot(2), spot(3), flood(1)],
    [spot(4), spot(5), spot(6), flood(2), flood(3)],
    [spot(7), spot(8)],
  );
}

/** A second controller, which only the phone's mesh reaches. */
export function furnishTracks(home: Home): void {
  const hall = home.add(trackLight, { name: "走廊轨道灯", room: "玄关", online: false });
  busOf(hall).rename(1, "过道");
  busOf(hall).rename(3, "照片墙");
}

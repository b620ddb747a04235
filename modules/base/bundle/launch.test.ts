/*
 * Feeds `routeParams` with what a host may give and checks which record the pages receive: the
 * parsed `params` text if it holds an object, else the launch properties unchanged, including a
 * text that can't be read.
 */
import { type LaunchProperties, routeParams } from "./launch";

test.each<[string, LaunchProperties | null, unknown]>([
  [
    "another bundle's parameters replace all that the host gave",
    { bundleName: "Sensor", params: '{"iotId":"1","firstPage":"A"}' },
    { iotId: "1", firstPage: "A" },
  ],
  ["the host's own properties count", { bundleName: "Sensor", iotId: "2" }, { bundleName: "Sensor", iotId: "2" }],
  ["as they do beside an empty text", { iotId: "3", params: "" }, { iotId: "3", params: "" }],
  ["or one that can't be read", { iotId: "4", params: "{" }, { iotId: "4", params: "{" }],
  ["nothing stays nothing", null, null],
])("what a bundle's pages are opened with: %s", (_, launch, params) => {
  expect(routeParams(launch)).toEqual(params);
});

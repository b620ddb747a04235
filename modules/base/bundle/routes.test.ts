import { startPhone } from "../../../simulator/driver";
import { BasePage } from "../page/BasePage";
import type { Navigation } from "../page/Navigation";
import { defineBundle } from "./defineBundle";

test.each(["NoSuchPage", "constructor", 7])(
  "a bundle that is asked for the page %p opens its own first",
  async (firstPage) => {
    const phone = await startPhone();
    await phone.open("family", { firstPage });
    expect(phone.sees("切换家庭")).toBe(true);
  },
);

class CounterPage extends BasePage<{ counter: { count: number } }> {}

/** Never runs. `npm run check` fails as soon as one of the marked lines is accepted. */
function _refusedByTheCompiler(navigation: Navigation, computedName: string) {
  navigation.navigate("H5Page", { title: "", url: "" });
  navigation.navigate("DeviceManage"); // finds its iotId among the launch parameters
  navigation.navigate(computedName, { anything: 1 });
  // @ts-expect-error no bundle has this route
  navigation.navigate("NoSuchPage");
  // @ts-expect-error no bundle has this route
  navigation.replace(computedName ? "H5Page" : "NoSuchPage");
  // @ts-expect-error a parameter of the wrong type
  navigation.navigate("H5Page", { url: 1 });
  // @ts-expect-error a misspelt parameter
  navigation.push("H5Page", { title: "", uri: "" });
  // @ts-expect-error the page needs its familyId
  navigation.navigate("RoomManagementPage");
  // @ts-expect-error a launch parameter keeps its type
  navigation.navigate("DeviceManage", { iotId: 1 });

  const pages = { CounterPage };
  defineBundle({ firstPage: "CounterPage", pages, stores: { counter: { count: 0 } } });
  // @ts-expect-error not a page of this bundle
  defineBundle({ firstPage: "H5Page", pages, stores: { counter: { count: 0 } } });
  // @ts-expect-error the page's store is missing
  defineBundle({ firstPage: "CounterPage", pages, stores: {} });
  // @ts-expect-error the page's store is of another kind
  defineBundle({ firstPage: "CounterPage", pages, stores: { counter: { count: "" } } });
}

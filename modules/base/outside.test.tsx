/*
 * Builds a panel and stores from the base module's public exports, as code outside the program
 * would, and checks that the base carries them. The first test opens the panel for two devices in
 * turn on the simulated phone; the second calls inherited methods directly.
 */
import * as React from "react";
import { Text } from "react-native";
import { startPhone } from "../../simulator/driver";
import { bundles } from "../bundles";
import {
  BaseMeshDeviceDetail,
  BaseMeshDeviceDetailStore,
  BasePage,
  BaseWifiDeviceDetailStore,
  MainBundle,
  MeshNotice,
  MQTTNotice,
} from ".";

class ThermometerStore extends BaseMeshDeviceDetailStore {
  reading = "无读数";

  /**
   * Properties without `Temperature` leave the reading as it is.
   */
  protected override takeProperties({ Temperature }: { Temperature?: number }): void {
    if (Temperature !== undefined) this.reading = `${Temperature}℃`;
  }
}

/**
 * One store serves both devices in turn, so the second shows 无读数 only if the first one's reading
 * has gone by then.
 */
const store = new ThermometerStore();
MQTTNotice.addStoreNotice(store);
MeshNotice.addStoreNotice(store);

class ThermometerPage extends BaseMeshDeviceDetail {
  override initData() {
    return store;
  }

  override renderMeshChildRenView() {
    return <Text>{store.reading}</Text>;
  }
}

/** It keeps to React's own lifecycle, and knows nothing of `onOpen`. */
class AboutPage extends BasePage<object, object, { text: string }> {
  override state = { text: "" };

  // oxlint-disable-next-line house/lifecycle-hooks -- code outside this program may not know the hooks
  override componentDidMount() {
    // `BasePage`'s own `componentDidMount` does not run here, so nothing sets `hasOpened` later.
    // The content is drawn because that flag starts true for a page that leaves `onOpen` alone.
    this.setState({ text: "测量温度和湿度" });
  }

  override renderContent() {
    return <Text>{this.state.text}</Text>;
  }
}

const Thermometer = (launch: Record<string, string>) => (
  <MainBundle navigateList={{ ThermometerPage, AboutPage }} firstPage="ThermometerPage" initialParams={launch} />
);

test("a panel written from the public face alone shows each device as it is", async () => {
  Object.defineProperty(bundles, "Sensor", { value: Thermometer });
  const phone = await startPhone();
  for (const [name, reading] of [
    ["儿童房温湿度", "24.6℃"],
    ["入户门", "无读数"],
  ] as const) {
    await phone.open("Sensor", { iotId: phone.home.device(name).iotId });
    expect([phone.seesExactly(name), phone.seesExactly(reading)]).toEqual([true, true]);
    await phone.navigate("AboutPage");
    expect(phone.sees("测量温度和湿度")).toBe(true);
    await phone.back();
    await phone.tap("返回");
  }
});

test("stores from outside that call what the base once offered still find it", async () => {
  class SirenStore extends BaseWifiDeviceDetailStore {
    override async onAppActive() {
      await super.onAppActive();
      this.setStatus("OFFLINE");
    }
  }
  class PlugStore extends BaseMeshDeviceDetailStore {
    read() {
      // With `elementId` set to "PowerSwitch" this hears `{ PowerSwitch: 1 }`, which must end in
      // `PowerSwitchValue`.
      this.hear({ [this.elementId]: 1 });
    }
  }
  const [siren, plug] = [new SirenStore(), new PlugStore()];
  await siren.onAppActive();
  plug.elementId = "PowerSwitch";
  plug.read();
  expect([siren.status, plug.PowerSwitchValue]).toEqual(["OFFLINE", 1]);
});

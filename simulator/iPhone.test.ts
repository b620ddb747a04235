import { startPhone } from "./driver";

test("on an iPhone the program asks the host as an iPhone's does", async () => {
  const phone = await startPhone({ platform: "ios" });
  await phone.open("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
  const { CommonModal } = require("../modules/base") as typeof import("../modules/base");
  CommonModal.showAlert("标题", "", [{ text: "好" }]);
  expect(phone.sequence("QVCommon.showAlert", "QVCommon.showDialog")).toEqual(["QVCommon.showAlert"]);
});

test("a second platform in one file is refused", async () => {
  await startPhone({ platform: "ios" });
  await expect(startPhone({ platform: "android" })).rejects.toThrow("loaded for ios");
});

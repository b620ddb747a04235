import type { BundleName } from "../modules/base/constant/bundleNames";
import { startPhone } from "./driver";
import type { Device } from "./home/Device";
import { motorOf } from "./home/Motor";
import type { PhoneOptions } from "./phone/Phone";

type TestPhone = Awaited<ReturnType<typeof startPhone>>;

export const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
export const REFUSED = { code: 9201, message: "" };

/** A curtain of each bundle, and what its panel calls things. */
export const SHEER = { name: "客厅梦幻帘", open: "开", pause: "停", close: "关", timing: "定时设置", init: "行程校准" };
export const PLAIN = {
  name: "主卧窗帘",
  open: "拉开",
  pause: "暂停",
  close: "关闭",
  timing: "定时",
  init: "窗帘初始化",
};

export async function showCurtain(phone: TestPhone, { iotId, product }: Device): Promise<void> {
  await phone.open(product.bundle as BundleName, { iotId, elementIdentifier: "CurtainPosition" });
}

interface Start extends PhoneOptions {
  /** Before the panel opens. */
  before?: (curtain: Device, phone: TestPhone) => unknown;
}

/** Tests only: a phone that shows a curtain's panel, above a bundle to which it can return. */
export async function startAtCurtain(name: string, { before, ...options }: Start = {}) {
  const phone = await startPhone(options);
  const curtain = phone.home.device(name);
  await phone.open("mine");
  before?.(curtain, phone);
  await phone.pass(500);
  await showCurtain(phone, curtain);
  /** What was written through the cloud, one record for each write. */
  const written = () =>
    phone
      .requests(WRITE)
      .flatMap(({ body }) => body as { identifier: string; value: unknown }[])
      .map(({ identifier, value }) => ({ [identifier]: value }));
  return { phone, curtain, motor: motorOf(curtain), written };
}

/** For `before`. */
export const openedTo = (CurtainPosition: number) => (curtain: Device) => curtain.report({ CurtainPosition });

/*
 * Checks on a simulated phone that going back and opening pages happen once, however hasty the
 * taps or late the answers, and that a bundle's first page closes the bundle.
 */
import { act } from "@testing-library/react-native";
import { startPhone } from "../../../simulator/driver";
import { RestingFinger } from "../../../simulator/RestingFinger";

async function openMine(params: object = {}) {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("mine", params);
  await phone.pass(500);
  return phone;
}

test.each(["H5Page", "CreateInvoiceResult"])("as its bundle's first page, %s goes back by closing it", async (page) => {
  const phone = await openMine({ firstPage: page });
  expect(phone.route.name).toBe(page);
  await phone.tap("返回");
  expect(phone.front).toBe("main");
});

test("a double tap on back leaves one page, not two", async () => {
  const phone = await openMine();
  await phone.navigate("MineSecurityPage");
  await phone.navigate("H5Page");
  // The second tap must not count while `H5Page` leaves, else `MineSecurityPage` would go too.
  await phone.doubleTap("返回");
  expect(phone.route.name).toBe("MineSecurityPage");
});

test("of two rows that are tapped in haste only the first opens its page", async () => {
  const phone = await openMine({ firstPage: "MineSecurityPage" });
  const rows = ["账号密码", "注销账号"].map((name) => phone.screens.at(-1)!.getByText(name));
  // Both taps fall into one `act`, so the second comes before the first one's page can cover the
  // rows.
  act(() => rows.forEach((row) => new RestingFinger().tap(row)));
  await phone.pass(500);
  expect(phone.route.name).toBe("MineUpdatePwdPage");
});

test("a save that ends after its bundle has closed closes no other", async () => {
  const phone = await openMine({ firstPage: "MineUpdateNamePage", loginName: "旧名字" });
  await phone.type("旧名字", "新名字");
  // Held back, the answer comes only when the page has closed and "family" is in front.
  const save = phone.hold("PUT /v1/users");
  await phone.tap("确认");
  await phone.back();
  await phone.open("family");
  save.release();
  await phone.pass(1000);
  expect(phone.front).toBe("family");
});

/*
 * Keeps the user's reports in world.feedback, the newest first, and offers the home's products to
 * report about. The chooser gives out globalProductId as productId; a new report sends it back,
 * and productsIn serves again to find the name.
 */
import { uniqBy } from "es-toolkit/array/uniqBy";
import type { MultipartFile } from "../../modules/base/cloud/pictures";
import type { Home } from "../home/Home";
import { addressOfUpload, picture } from "../pictures";
import { type Area, Refusal } from "./area";

/**
 * Two devices of one product give one entry, the first of them. A lamp group doesn't count as a
 * product here.
 */
const productsIn = ({ devices }: Home) =>
  uniqBy(
    devices.map(({ product }) => product).filter(({ part }) => part !== "lamp group"),
    ({ globalProductId }) => globalProductId,
  );

/** What the user reports about the app and about products. */
export const feedback: Area = {
  "GET /v1/devices/products": (_, { home }) =>
    productsIn(home).map(({ globalProductId, name, pictures }) => ({
      productId: globalProductId,
      productName: name,
      productImage: picture(`small/${pictures.open}`),
    })),
  "POST /v2/feedback": ({ body }, world) => {
    // All pictures are turned into addresses before the report is stored, so one unusable file
    // refuses the whole report and the list stays as it was.
    const imageList = (body.multipartFiles as MultipartFile[]).map((file) => {
      const address = addressOfUpload(file);
      if (!address) throw new Refusal(400, "图片格式不正确");
      return address;
    });
    world.feedback.unshift({
      id: world.newId("feedback"),
      content: body.content,
      type: body.feedbackType,
      productName: productsIn(world.home).find(({ globalProductId }) => globalProductId === body.productId)?.name,
      createTime: Date.now(),
      imageList,
    });
  },
  // an empty list is left out
  "GET /v1/feedback": (_, world) => (world.feedback.length > 0 ? world.feedback : undefined),
  "POST /v1/feedback/delete": ({ body }, world) => {
    world.feedback = world.feedback.filter(({ id }) => !body.idList.includes(id));
  },
};

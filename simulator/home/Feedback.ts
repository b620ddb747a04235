/*
 * Gives the simulated world two past user reports, one about a lamp with its picture and one about
 * the app, each given its id only on being added.
 */
import { picture } from "../pictures";
import type { World } from "./World";

/** What the user has reported, as the cloud lists it. */
export interface Feedback {
  id: string;
  content: string;
  /** 0 about the app, 1 about a product. */
  type: 0 | 1;
  productName?: string;
  /**
   * Milliseconds since the epoch, as `Date.now()` counts them.
   */
  createTime: number;
  imageList?: string[];
}

const DAY = 86_400_000;

export function furnishFeedback(world: World): void {
  // The lookup throws if the home has no device of this name, so the lamp must be added first.
  const { name: productName, pictures } = world.home.device("书房吊灯").product;
  const reports: Omit<Feedback, "id">[] = [
    {
      content: "连接问题：书房的吊灯经常离线，重新上电后能恢复，过一两天又连不上了。",
      type: 1,
      productName,
      createTime: Date.now() - 3 * DAY,
      imageList: [picture(pictures.close)],
    },
    { content: "希望首页可以调整场景的顺序", type: 0, createTime: Date.now() - 41 * DAY },
  ];
  world.feedback.push(...reports.map((report) => ({ ...report, id: world.newId("feedback") })));
}

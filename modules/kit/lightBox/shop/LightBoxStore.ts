import { listOf } from "../../../base/cloud/answers";
import {
  getLightBox,
  getLightBoxBanner,
  type LightBoxBanner,
  type LightBoxScheme,
  type LightBoxSubject,
} from "../../../base/cloud/api/lightBox";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";

export interface SchemeGroup {
  name: string;
  desc?: string;
  count: number;
  schemes: LightBoxScheme[];
}

/** A tab of the catalogue, with the groups that it shows. */
export interface Subject {
  name: string;
  groups: SchemeGroup[];
}

const subjectOf = ({ firstSubject, boxSubjectVos }: LightBoxSubject): Subject => ({
  name: firstSubject ?? "",
  groups: listOf(boxSubjectVos)
    .map(({ secondarySubject, desc, sceneCount, boxSceneBasicVos }) => ({
      name: secondarySubject ?? "",
      desc,
      count: Number(sceneCount),
      schemes: listOf(boxSceneBasicVos).map((scheme) => ({ ...scheme, spaces: listOf(scheme.spaces) })),
    }))
    .filter(({ count }) => count > 0),
});

/** The catalogue of ready-made lighting. */
export class LightBoxSource extends Store {
  readonly lightBox = new Loadable<Subject[]>([]);
  readonly banner = new Loadable<LightBoxBanner[]>([]);

  /** The catalogue waits for its banners, so that it doesn't jump when they come. It can do without them. */
  async getList(): Promise<void> {
    const { visit } = this;
    await this.lightBox.load(async () => {
      const subjects = listOf((await getLightBox()).result).map(subjectOf);
      if (!visit.over) await this.getBanner();
      return subjects;
    });
  }

  async getBanner(): Promise<true> {
    await this.banner.load(async () => listOf((await getLightBoxBanner()).result));
    return true;
  }
}

export const LightBoxStore = createStore(LightBoxSource);

import { listOf } from "../../../base/cloud/answers";
import { getSpacesList, type LightGroupTemplateEntry, type TemplateSpace } from "../../../base/cloud/api/lightTemplate";
import { GROUPSOURCE } from "../../../base/constant/light";

/** It can be opened and chosen, but neither changed nor deleted. */
export const isDefault = ({ source }: LightGroupTemplateEntry): boolean => source === GROUPSOURCE.electric_app;

/** A list of templates that is absent stays so: only an empty one invites to add the first. */
export const loadSpaces = async (): Promise<TemplateSpace[]> =>
  listOf((await getSpacesList()).result).map(({ lightGroupTemplateVos: templates, ...space }) => ({
    ...space,
    lightGroupTemplateVos: templates ? listOf(templates) : undefined,
  }));

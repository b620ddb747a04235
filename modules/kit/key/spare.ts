// Spare: no page has asked for these so far.
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";

/** The association of a key by itself. The calls that list and change associations are the base's. */
export const getAssociateControlList = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET(path`/v2/multiControlAssociation/${iotId}/iotId/${elementId}/elementId`);

/*
 * Makes the feedback requests and describes what goes out and comes back. Both lists can come back
 * as null, which the store evens out, and a new feedback carries its pictures in the same body as
 * its text.
 */
import { HttpHelper } from "../../base/cloud/HttpHelper";
import type { PictureUpload } from "../../base/cloud/pictures";
import type { Id } from "../../base/cloud/records";

/**
 * An object without productId stands for the app, which is how the form decides on feedbackType.
 */
export interface FeedbackProduct {
  productId?: Id;
  productName?: string;
  productImage?: string;
}

export interface FeedbackRecord {
  id: Id;
  content?: string;
  /** 0 about the app, else about a product. */
  type?: number;
  productName?: string;
  /** Milliseconds. */
  createTime?: number;
  imageList?: string[] | null;
}

export interface NewFeedback extends PictureUpload {
  content: string;
  productId?: Id;
  /** 0 about the app, 1 about a product. */
  feedbackType: 0 | 1;
}

/**
 * A record without a type doesn't count as about the app, so the list shows its productName.
 */
export const isAboutApp = ({ type }: Pick<FeedbackRecord, "type">): boolean => type === 0;

/** The products of which the user has a device. */
export const getProductFeedbackList = () => HttpHelper.BASEGET<FeedbackProduct[] | null>("/v1/devices/products");

export const submitFeedback = (body: NewFeedback) => HttpHelper.BASEPOST("/v2/feedback", body);

export const getRecordList = () =>
  HttpHelper.BASEGET<FeedbackRecord[] | null>(
    "/v1/feedback",
    {},
    { "content-type": "application/x-www-form-urlencoded" },
  );

/**
 * The cloud takes a list of ids, so the single one is wrapped.
 */
export const delFeedbackRecord = (id: Id) => HttpHelper.BASEPOST("/v1/feedback/delete", { idList: [id] });

/*
 * Gathers the feedback pages and their store for the mine bundle, which spreads both objects into
 * its own tables.
 */
import { FeedbackCenterPage } from "./FeedbackCenterPage";
import { FeedbackDetailPage } from "./FeedbackDetailPage";
import { FeedbackEditPage } from "./FeedbackEditPage";
import { FeedbackListPage } from "./FeedbackListPage";
import { UserFeedBackStore } from "./UserFeedBackStore";

export const pages = { FeedbackCenterPage, FeedbackDetailPage, FeedbackEditPage, FeedbackListPage };

export const stores = { UserFeedBackStore };

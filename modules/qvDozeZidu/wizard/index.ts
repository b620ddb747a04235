/*
 * Gathers the wizard's page and store, one table each.
 */
import { AddAdministratorPage } from "./AddAdministratorPage";
import { AddAdministratorStore } from "./AddAdministratorStore";

export const pages = { AddAdministratorPage };
export const stores = { AddAdministratorStore };

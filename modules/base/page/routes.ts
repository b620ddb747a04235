import type * as React from "react";

/**
 * The route tables of the program, from which the compiler learns each route's name and, from its page, its parameters.
 * A bundle enters its table beside it, under its own name:
 *
 *     const pages = { ...panelPages, DeviceDetailPage };
 *     declare module "../base/page/routes" {
 *       interface RouteTables { Sensor: typeof pages }
 *     }
 *
 * Shared pages don't know in which bundle they run, so a name is checked against all tables. Where several pages go by
 * one name, the parameters must suit one of them.
 */
export interface RouteTables {}

declare const fromLaunch: unique symbol;

/** Parameters that a page finds among its bundle's launch parameters: whoever opens the page may leave them out. */
export type FromLaunch<Params> = Params & { [fromLaunch]?: Params };

type Table = RouteTables[keyof RouteTables];

/** Without the index signature that a computed key gives a table. */
type NamesIn<Pages> = keyof { [Name in keyof Pages as string extends Name ? never : Name]: unknown };

type NamesInEach<Tables> = Tables extends unknown ? NamesIn<Tables> : never;

export type RouteName = NamesInEach<Table>;

type PagesNamed<Name, Tables = Table> = Tables extends unknown ? Tables[Name & NamesIn<Tables> & keyof Tables] : never;

type ParamsOf<Page> =
  Page extends React.JSXElementConstructor<infer Props>
    ? Props extends { route: { params: infer Params } }
      ? Params
      : object
    : never;

/** What the opener has to give. A page that names no parameters takes any. */
type Given<Params> = string extends keyof Params
  ? object
  : Params extends { [fromLaunch]?: infer Launched }
    ? Omit<Params, keyof Launched> & Partial<Params>
    : Params;

type Arguments<Params> = Partial<Params> extends Params ? [params?: Params] : [params: Params];

type ArgumentsOfEach<Page> = Page extends unknown ? Arguments<Given<ParamsOf<Page>>> : never;

/** Opens a route. A name that is written out must be in a table; one of type `string`, computed or from outside, isn't checked. */
export type OpenRoute = <Name extends string>(
  name: string extends Name ? Name : Name extends RouteName ? Name : RouteName,
  ...params: string extends Name
    ? [params?: object]
    : [Name] extends [RouteName]
      ? ArgumentsOfEach<PagesNamed<Name>>
      : unknown[]
) => void;

/** An entry of a route table whose name is put together, in a form that keeps the name known. */
export const routed = <Name extends string, Page>(name: Name, page: Page) => ({ [name]: page }) as Record<Name, Page>;

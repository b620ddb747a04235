import * as React from "react";
import { CardHomeNoData } from "./card/CardHomeNoData";
import { Placeholders, type PlaceholdersProps, Section, type SectionProps } from "./Section";

interface CardSectionProps<T> extends Omit<SectionProps, "children"> {
  /** Missing until it is known. */
  list: readonly T[] | undefined;
  placeholders: PlaceholdersProps;
  /** What is said of an empty list. */
  empty: string;
  /** Leads to where the user can fill it. */
  onCreate?: () => void;
  /** Draws a card. */
  children: (item: T, index: number) => React.ReactNode;
}

/** A section with a card for each thing in a list. */
export const CardSection = <T,>({
  list,
  placeholders,
  empty,
  onCreate,
  children: card,
  ...section
}: CardSectionProps<T>) => (
  <Section {...section}>
    {!list && <Placeholders {...placeholders} />}
    {list?.length === 0 && <CardHomeNoData title={empty} onPressed={onCreate} />}
    {list?.map(card)}
  </Section>
);

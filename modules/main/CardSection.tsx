import * as React from "react";
import type { ImageSourcePropType } from "react-native";
import type { Loadable } from "../base/store/Loadable";
import { LoadView } from "../base/widget/state/LoadView";
import { CardHomeNoData } from "./card/CardHomeNoData";
import { Placeholders, type PlaceholdersProps, Section, type SectionProps } from "./Section";

interface CardSectionProps extends SectionProps {
  /** The load that brings the cards. Its failure covers this section alone. */
  of: Pick<Loadable<unknown>, "value" | "isLoading" | "hasFailed" | "reload">;
  onRetry: () => void;
  placeholders: PlaceholdersProps;
  isEmpty: boolean;
  /** What is said of an empty list. */
  empty: string;
  emptyPicture?: ImageSourcePropType;
  /** Leads to where the user can fill it. */
  onCreate?: () => void;
}

/** A section with a card for each thing in a list. */
export const CardSection = ({
  of,
  onRetry,
  placeholders,
  isEmpty,
  empty,
  emptyPicture,
  onCreate,
  children,
  ...section
}: CardSectionProps) => (
  <Section {...section}>
    <LoadView
      of={of}
      compact
      onRetry={onRetry}
      loading={<Placeholders {...placeholders} />}
      isEmpty={() => isEmpty}
      empty={<CardHomeNoData title={empty} picture={emptyPicture} onPressed={onCreate} />}
    >
      {() => children}
    </LoadView>
  </Section>
);

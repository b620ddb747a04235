/*
 * Shows the options of one volume and saves the one that is tapped. The route names the volume by
 * `CmdValue`, and the row found for it supplies options, present value and `save`, so the page
 * keeps no state of its own.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardTick } from "../../base/widget/row/CardTick";
import type { LockIdentifier } from "../constant/commands";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { wholeNumber } from "../util/values";
import { type ChoiceRow, SECTIONS } from "./rows";

/**
 * Tests for the key itself, which leaves out switches and choices without a volume. The list is
 * built once, when the module loads.
 */
const VOLUMES = SECTIONS.flatMap(({ rows }) => rows).filter((row): row is ChoiceRow => "volume" in row);

/** One of the lock's four volumes. The tick moves when the lock has taken the new one. */
export class LockVolumeSetPage extends LockPage<object, { CmdValue: LockIdentifier; title: string }> {
  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.title };
  }

  override renderContent(): React.ReactNode {
    // Undefined if no row has this volume; the card then stays empty.
    const row = VOLUMES.find(({ volume }) => volume === this.props.route.params.CmdValue);
    return (
      <WithLock>
        {() => (
          <PageScroll>
            <CardGroup>
              {row?.options.map(({ name, value }) => (
                <CardTick
                  key={value}
                  hiddenCircle
                  leftTitle={name}
                  isTick={value === wholeNumber(row.value())}
                  onPressEvent={() => void row.save(value)}
                />
              ))}
            </CardGroup>
          </PageScroll>
        )}
      </WithLock>
    );
  }
}

/*
 * Draws one section of settings as a card of rows, each either a choice that opens a picker or a
 * switch that saves at once. Section and row may each name a source, and what depends on it waits
 * behind a loading state. Taps on choices and hours go up through the two callbacks, while a
 * switch calls its row's own `save`.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { CollapsibleView } from "../../base/widget/list/CollapsibleView";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, scale, scaleHeight } from "../resource";
import { getName } from "../util/values";
import type { ChoiceRow, Hours, Row, Section, Source } from "./rows";

interface Choosers {
  onChoice: (row: ChoiceRow) => void;
  onHours: (hours: Hours) => void;
}

function textOf(hours?: Hours): string | undefined {
  // Without hours, or with only one of the two times stored, there is no text; otherwise it reads
  // like "22:00-06:00".
  const { StartTime, EndTime } = hours?.current() ?? {};
  return StartTime && EndTime ? `${StartTime}-${EndTime}` : undefined;
}

/** A switch follows the stored value, never the tap. */
const SettingRow = observer(({ row, onChoice, onHours }: { row: Row } & Choosers) => {
  // Values are read inside the observer, so a change in the store redraws this row alone. Only
  // choices have `options`, which tells the two kinds apart.
  if ("options" in row)
    return (
      <CardText leftTitle={row.title} title={getName(row.value(), row.options)} onPressEvent={() => onChoice(row)} />
    );
  // A switch with hours that is off doesn't save when tapped but asks for the hours, and saving
  // those turns it on. Any other tap saves the opposite value: 0 when on, 1 when off.
  const isOn = row.isOn();
  return (
    <CardSwitch
      size={row.remark ? "middle" : "small"}
      leftTitle={row.title}
      leftRemarkText={row.remark}
      leftRemarkTextStyle={styles.remark}
      title={isOn ? textOf(row.hours) : undefined}
      titleStyle={styles.hours}
      switchValue={isOn}
      switchOnPressEvent={() => (row.hours && !isOn ? onHours(row.hours) : void row.save(isOn ? 0 : 1))}
    />
  );
});

/** What hasn't been loaded must not look as if it were switched off. */
function Loaded({ source, children }: { source?: Source; children: React.ReactNode }) {
  // A row without a source has nothing to wait for and is drawn at once.
  if (!source) return children;
  return (
    <LoadView of={source} compact loading={<ActivityIndicator color={colors.colorFontRemark} style={styles.loading} />}>
      {() => children}
    </LoadView>
  );
}

export function SettingsSection({ section, ...choosers }: { section: Section } & Choosers) {
  const rows = (
    <Loaded source={section.source}>
      <CardGroup viewStyle={styles.rows}>
        {section.rows.map((row) => (
          <Loaded key={row.title} source={row.source}>
            <SettingRow row={row} {...choosers} />
          </Loaded>
        ))}
      </CardGroup>
    </Loaded>
  );
  // A titled section starts folded; one without a title has nothing to unfold it by, so its rows
  // stand open.
  return (
    <CardGroup viewStyle={styles.section}>
      {section.title ? (
        <CollapsibleView isCard show={false} title={section.title} renderCustomContent={() => rows} />
      ) : (
        rows
      )}
    </CardGroup>
  );
}

const styles = StyleSheet.create({
  section: { width: scale(343) },
  rows: { marginTop: 0, borderRadius: 0 },
  remark: { marginTop: scale(2) },
  hours: { marginRight: scale(8) },
  loading: { height: scaleHeight(50) },
});

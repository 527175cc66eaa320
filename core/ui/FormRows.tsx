import { Fragment, type ReactNode } from "react";

export interface FormRow<Row> {
  row: Row;
  /** Its index. */
  place: number;
  isOnly: boolean;
  change: (changes: Partial<Row>) => void;
  remove: () => void;
}

interface Props<Row> {
  rows: Row[];
  onChange: (rows: Row[]) => void;
  children: (row: FormRow<Row>) => ReactNode;
}

/**
 * Rows that users add, edit and remove in a form: links, tariffs, the stops of a trip.
 * A button beside them adds one: `onChange([...rows, { key: newKey(), name: "" }])`.
 */
export const FormRows = <Row extends { key: string }>({ rows, onChange, children }: Props<Row>) =>
  rows.map((row, place) => (
    <Fragment key={row.key}>
      {children({
        row,
        place,
        isOnly: rows.length === 1,
        change: (changes) => onChange(rows.with(place, { ...row, ...changes })),
        remove: () => onChange(rows.toSpliced(place, 1)),
      })}
    </Fragment>
  ));

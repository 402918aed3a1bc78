/** As many as a slow phone reads in a few milliseconds. */
const ROWS_PER_STEP = 200;

/** Reads the rows of a table and pauses now and then, as a table grows with every feature. */
export function* rowByRow<Row>(rows: readonly Row[], read: (row: Row) => void): Generator<void> {
  for (const [place, row] of rows.entries()) {
    read(row);
    if (place % ROWS_PER_STEP === ROWS_PER_STEP - 1) yield;
  }
}

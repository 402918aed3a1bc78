import type { TableName } from "./Tables";

/** Neighbouring rows of a table, still as JSON. */
export interface UnreadPiece {
  table: TableName;
  /** The lowest and the highest id among them. */
  ids: readonly [number, number];
  rows: string;
}

/** Rows that are read once somebody asks for them, as most players never see most of them. */
export class UnreadRows {
  private readonly pieces = new Map<string, readonly UnreadPiece[]>();

  get tables(): Iterable<string> {
    return this.pieces.keys();
  }

  add(piece: UnreadPiece): void {
    this.pieces.set(piece.table, [...(this.pieces.get(piece.table) ?? []), piece]);
  }

  /** Reads the pieces that may hold the row, or all of the table, and hands each out once. */
  take(table: string, id?: number): readonly object[] {
    const pieces = this.pieces.get(table);
    if (!pieces) return [];
    const isWanted = ({ ids: [first, last] }: UnreadPiece) => id === undefined || (id >= first && id <= last);
    const wanted = pieces.filter(isWanted);
    if (wanted.length === 0) return [];
    const rest = pieces.filter((piece) => !isWanted(piece));
    if (rest.length > 0) this.pieces.set(table, rest);
    else this.pieces.delete(table);
    return wanted.map(({ rows }) => JSON.parse(rows));
  }
}

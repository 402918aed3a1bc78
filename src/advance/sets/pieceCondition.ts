import type { SetSystem } from "./SetSystem";

/** They are numbered from here, by the code of the pieces. */
const PIECE_CONDITIONS = 31_200_000;

/** The type of the condition that asks for the star of a piece. */
export const pieceCondition = ({ types }: SetSystem): number => PIECE_CONDITIONS + types.piece;

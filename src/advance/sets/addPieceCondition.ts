/*
 * Registers a system's piece condition with the condition registry, its progress being the star
 * that the model holds for the piece.
 */
import { addCondition } from "@/core/conditions/addCondition";
import { pieceCondition } from "./pieceCondition";
import type { SetManager } from "./SetManager";

export function addPieceCondition(model: SetManager): void {
  addCondition(pieceCondition(model.system), { progress: (piece) => model.starOf(Number(piece)) });
}

import { StaticData } from "../config/StaticData";
import type { PlayerModel } from "../player/protocol";
import { gradeOf, sonTypeOf } from "./goodsKinds";

declare module "../config/StaticData" {
  interface StaticValues {
    /** The model that each tier of a kind of equipment gives a part of the figure, from the first tier. */
    EQUIPMENT_LOOKS: Readonly<Record<string, { sonType: number; models: readonly string[] }>>;
  }
}

/** What the worn pieces make of the figure, by part. */
export function equipmentLook(worn: readonly number[]): PlayerModel {
  const dressed = Object.entries(StaticData.EQUIPMENT_LOOKS).flatMap(([part, { sonType, models }]) => {
    const piece = worn.find((tid) => sonTypeOf(tid) === sonType);
    const model = piece && (models[gradeOf(piece) - 1] ?? models.at(-1));
    return model ? [[part, model] as const] : [];
  });
  return Object.fromEntries(dressed);
}

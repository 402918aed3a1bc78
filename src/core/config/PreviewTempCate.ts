import { singleton } from "@/core/utils/singleton";
import { rowByRow } from "./rowByRow";
import type { Table } from "./Tables";

type KeysBySonType = Record<number, string[]>;

/** The index of the preview keys, which begin with a master type and a son type: "41_1". */
export class PreviewTempCate {
  private index: Record<number, KeysBySonType> = {};

  static get instance(): PreviewTempCate {
    return singleton(PreviewTempCate);
  }

  /** The former index holds until the new one is whole. */
  *read(table: Table<"previewtemp"> = {}): Generator<void> {
    const index: Record<number, KeysBySonType> = {};
    yield* rowByRow(Object.keys(table), (key) => {
      const [masType = 0, sonType = 0] = key.split("_").map(Number);
      const keys = index[masType] ?? {};
      const sameItem = keys[sonType] ?? [];
      index[masType] = keys;
      keys[sonType] = sameItem;
      sameItem.push(key);
    });
    this.index = index;
  }

  static getSubTempByMasType(masType: number): KeysBySonType | undefined {
    return PreviewTempCate.instance.index[masType];
  }

  static getKeysByMasTypeAndSubType(masType: number, sonType: number): string[] | undefined {
    return PreviewTempCate.getSubTempByMasType(masType)?.[sonType];
  }

  readonly getSubTempByMasType = PreviewTempCate.getSubTempByMasType;
  readonly getKeysByMasTypeAndSubType = PreviewTempCate.getKeysByMasTypeAndSubType;
}

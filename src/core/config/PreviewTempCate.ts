import { singleton } from "@/core/utils/singleton";
import type { Table } from "./Tables";

type KeysBySonType = Record<number, string[]>;

/** The index of the preview keys, which begin with a master type and a son type: "41_1". */
export class PreviewTempCate {
  private index: Record<number, KeysBySonType> = {};

  static get instance(): PreviewTempCate {
    return singleton(PreviewTempCate);
  }

  setup(table: Table<"previewtemp"> | undefined): void {
    if (!table) return;
    this.index = {};
    for (const key of Object.keys(table)) {
      const [masType = 0, sonType = 0] = key.split("_").map(Number);
      const keys = this.index[masType] ?? {};
      keys[sonType] = [...(keys[sonType] ?? []), key];
      this.index[masType] = keys;
    }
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

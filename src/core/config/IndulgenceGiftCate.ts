import { Slot } from "@/core/features/Slot";
import { appendTo } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { atOnce } from "@/engine/time/inSlices";
import { asNumbers } from "./configParsers";
import { rowByRow } from "./rowByRow";
import type { GiftPackTemp } from "./rows";
import type { Table } from "./Tables";

/** Whether the player meets a gift pack's condition. */
export const giftPackConditionSlot = new Slot<(type: number, value: number, pack: GiftPackTemp) => boolean>(
  "gift-pack conditions",
);

/** The master types up to this one are the ordinary gift packs. */
const LAST_ORDINARY_TYPE = 10;

/** The index of the gift-pack templates. */
export class IndulgenceGiftCate {
  private table: Table<"indulgencegifttemp"> = {};
  private byMasType = new Map<number, GiftPackTemp[]>();

  static get instance(): IndulgenceGiftCate {
    return singleton(IndulgenceGiftCate);
  }

  setup(table: Table<"indulgencegifttemp"> | undefined): void {
    atOnce(this.read(table));
  }

  /** The former index holds until the new one is whole. */
  *read(table: Table<"indulgencegifttemp"> = {}): Generator<void> {
    const byMasType = new Map<number, GiftPackTemp[]>();
    yield* rowByRow(Object.values(table), (pack) => appendTo(byMasType, pack.mastype, pack));
    this.table = table;
    this.byMasType = byMasType;
  }

  getTempById(id: number): GiftPackTemp | undefined {
    return this.table[id];
  }

  getMasTypeTempByMas(masType: number): GiftPackTemp[] {
    return this.byMasType.get(masType) ?? [];
  }

  getTempByMasAndsontype(masType: number, sonType: number): GiftPackTemp[] {
    return this.getMasTypeTempByMas(masType).filter((pack) => pack.sontype === sonType);
  }

  /** The same, without the packs whose condition is not met. */
  getTempByMasAndsontypeOfP4(masType: number, sonType: number): GiftPackTemp[] {
    return this.getTempByMasAndsontype(masType, sonType).filter((pack) => {
      if (!pack.p4) return true;
      const [type = 0, value = 0] = asNumbers(pack.p4);
      return giftPackConditionSlot.get()?.(type, value, pack);
    });
  }

  getAllsontype(masType: number): number[] | undefined {
    const packs = this.byMasType.get(masType);
    return packs && [...new Set(packs.map((pack) => pack.sontype))];
  }

  getAllGPackTempArr(): GiftPackTemp[] {
    return Object.values(this.table).filter((pack) => pack.mastype <= LAST_ORDINARY_TYPE);
  }
}

import { ATTR_KEYS, type AttrKey } from "@/core/attributes/attributeKeys";
import { BattleAttr } from "./BattleAttr";

type Accessors = Record<AttrKey, number> & { readonly [Key in AttrKey as `t_${Key}`]: number };

/** Tells the compiler of the accessors that are defined below. */
const WithAccessors = class {} as new () => Accessors;

/** Offers every attribute twice: `atk` is the unit's own value, `t_atk` the total with what buffs add. */
export class AttributeTotals extends WithAccessors {
  baseAttr: Record<AttrKey, number> = new BattleAttr();

  constructor(readonly buffAttr: BattleAttr) {
    super();
  }

  /** The total of an attribute that is chosen at run time. */
  total(key: AttrKey): number {
    return this.baseAttr[key] + this.buffAttr[key];
  }
}

for (const key of ATTR_KEYS) {
  Object.defineProperty(AttributeTotals.prototype, key, {
    get(this: AttributeTotals) {
      return this.baseAttr[key];
    },
    set(this: AttributeTotals, value: number) {
      this.baseAttr[key] = value;
    },
  });
  Object.defineProperty(AttributeTotals.prototype, `t_${key}`, {
    get(this: AttributeTotals) {
      return this.total(key);
    },
  });
}

import type { AttrKey, AttrKind } from "./attributeKeys";

/** One attribute line of a list. */
export class AttrDataItem {
  static readonly TYPE_NUMBER = "number";
  static readonly TYPE_RATE = "rate";

  attrId?: number;
  attrKey?: AttrKey;
  attrName?: string;
  attrLevel?: number;
  /** A number for a flat attribute, a percent with one decimal for a rate. */
  attrValue?: number | string;
  attrType?: AttrKind;
  text?: string;
  textColor = "0xd23d8e";
  successRateText?: string;
  successRateTextColor?: string;
  p_Si?: number;
  sortNumber?: number;
  isNewAdd = false;
}

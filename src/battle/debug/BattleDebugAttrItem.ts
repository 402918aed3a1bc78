/*
 * A name beside a text box, through which the tester reads and edits one value. The owner fills it
 * with setAttrData and later asks for attrValue, which parses the text afresh on each read, so
 * typing alone changes nothing elsewhere.
 */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { Component, type PartsOf, row, skin } from "@/engine";
import { caption, inputBox, textInput } from "@/widgets/theme";

const attrItemSkin = skin("BattleDebugAttrItem", () => {
  const nameTxt = caption({ width: 96, wordWrap: false, overflow: "shrink" });
  const valueTxt = textInput();
  return {
    root: row({ gap: 4 }, nameTxt, inputBox(valueTxt, { width: 132, height: 34 })),
    parts: { nameTxt, valueTxt },
  };
});

/** One value that the tester can edit. */
export class BattleDebugAttrItem extends Component<PartsOf<typeof attrItemSkin>> {
  attrName = "";

  constructor() {
    super(attrItemSkin);
  }

  /** A number if the text reads as one. */
  get attrValue(): number | string {
    // An emptied box counts as 0, because Number("") is 0. "12a" gives NaN and comes back as the
    // string "12a".
    const { text } = this.parts.valueTxt;
    return Number.isNaN(Number(text)) ? text : Number(text);
  }

  setAttrData(name: string, value: number | string, names = AttributeUtil.ATTR_NAME): this {
    this.name = this.attrName = name;
    this.parts.nameTxt.text = names[name] ?? name;
    this.parts.valueTxt.text = String(value);
    return this;
  }
}

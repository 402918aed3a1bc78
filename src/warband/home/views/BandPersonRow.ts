/*
 * Gives lists of people a common row: head, name and power on the left, and the buttons of the
 * particular list on the right. A list builds its skin with bandPersonSkin and extends
 * BandPersonRow, which fills in what these rows have in common.
 */
import { column, type DisplayObject, image, type Label, row, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import type { BaseHeadView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, heading, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import type { BandMember } from "../../model/protocol";

const LEFT = { ...ONE_LINE, textAlign: "left" } as const;

/**
 * The actions are spread last into the parts, so one named like a fixed part, such as head, would
 * take its place.
 */
export const bandPersonSkin = <Actions extends Record<string, DisplayObject>>(name: string, make: () => Actions) =>
  skin(name, () => {
    const head = personHead({ size: 60 });
    const nameTxt = heading({ ...LEFT, maxWidth: 90 });
    const capTxt = bodyText(LEFT);
    const lamp = image("", { width: 18, height: 18, visible: false });
    const onlineTxt = caption(LEFT);
    const actions = make();
    const texts = column({ flex: 1, gap: 2 }, row({ gap: spacing.xs }, nameTxt, lamp, onlineTxt), row(capTxt));
    return {
      root: rowPlate({ gap: spacing.sm }, head, texts, ...Object.values<DisplayObject>(actions)),
      parts: { head, nameTxt, capTxt, lamp, onlineTxt, ...actions },
    };
  });

type PersonParts = Record<"nameTxt" | "capTxt" | "onlineTxt", Label> & { head: BaseHeadView };

/** Somebody who may come into the band. */
export abstract class BandPersonRow<T extends BandMember, P extends PersonParts> extends BaseItemRenderer<T, P> {
  /**
   * Leaves the lamp hidden and the online text empty; a subclass that knows the person's state
   * fills them after calling this.
   */
  protected override dataChanged(person: T): void {
    const { head, nameTxt, capTxt } = this.parts;
    head.player = person;
    nameTxt.text = person.name;
    capTxt.text = powerText(person.cap);
  }
}

/*
 * Fills attribute sheets from the current soul state. The shared base sets the title and passes
 * showAttr the sets that attrsOf finds for the subtype, so a concrete sheet adds just a text key
 * and a lookup.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { SoulType } from "../protocol";

/** The sheet behind a page's attribute button. It opens with a son type. */
abstract class SoulSheet extends AttrbutBaseFrame {
  protected abstract readonly titleKey: string;

  protected abstract attrsOf(sonType: number): MaybeAttrs[];

  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString(this.titleKey);
    this.showAttr(this.attrsOf(this.subtype));
  }
}

export class SoulAttrPop extends SoulSheet {
  protected override readonly titleKey = "soul68";

  protected override attrsOf(soul: number): MaybeAttrs[] {
    // The rings are asked for one less than the son type, so son type 1 reads entry 0.
    return [App.soul.rings.attrs(soul - 1)];
  }
}

export class SoulAdvAttrPop extends SoulSheet {
  protected override readonly titleKey = "soul69";

  protected override attrsOf(soul: number): MaybeAttrs[] {
    return [App.soul.force.trackAttrs(soul)];
  }
}

export class SoulBoneAdvanceAttrPop extends SoulSheet {
  protected override readonly titleKey = "soul95";

  protected override attrsOf(sonType: number): MaybeAttrs[] {
    const suit = rowOf(SoulType.boneSuit, sonType);
    // The bones already give a list of sets, so it is not wrapped as in the other sheets; a son
    // type without a suit row gives an empty list.
    return suit ? App.soul.bones.boneAttrs(suit) : [];
  }
}

export class SoulBodyAttrPop extends SoulSheet {
  protected override readonly titleKey = "soul121";

  protected override attrsOf(bodyType: number): MaybeAttrs[] {
    const body = rowOf(SoulType.body, bodyType);
    return body ? [App.soul.bodies.attrs(body)] : [];
  }
}

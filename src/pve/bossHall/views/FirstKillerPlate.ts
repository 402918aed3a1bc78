import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin } from "@/engine";
import type { CampVo } from "@/pve/campaign/protocol";
import { personHead } from "@/social/people/personHead";
import { caption, glassPanel, spacing } from "@/widgets/theme";

const killerSkin = skin("FirstKillerPlate", () => {
  const head = personHead({ size: 44 });
  const nameTxt = caption({ wordWrap: false });
  return {
    root: glassPanel({ padding: spacing.xs }, row({ gap: spacing.xs }, head, nameTxt)),
    parts: { headView: head, nameTxt },
  };
});

/** Who was the first to fell a boss. A tap tells more. */
export class FirstKillerPlate extends BaseUI<PartsOf<typeof killerSkin>> {
  /** @param isOffered Also shows while nobody has, as an honour to be won. */
  constructor(private readonly isOffered = false) {
    super("FirstKillerPlate", killerSkin);
  }

  set boss({ fu = 0, fn = "", sex = 1, head = 0, pf = 0 }: CampVo) {
    this.visible = this.isOffered || fn !== "";
    this.parts.nameTxt.text = Language.getString("boss_first_killer", fn || Language.getString("rank10"));
    this.parts.headView.player = fn ? { uid: fu, sex, head, hfrm: pf } : {};
  }
}

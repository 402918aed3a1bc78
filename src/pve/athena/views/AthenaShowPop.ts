import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import type { ChatVO } from "@/social/chat/ChatVO";
import { popGroup } from "@/widgets/frame/PopGroup";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { ATHENA, PlaneTrack } from "../../godsPlane/protocol";
import { goddessModel } from "../athenaArt";
import { type Talent, talentRow } from "../talents";
import { AthenaSkilltfItem, type TalentLine } from "./AthenaSkilltfItem";

const popSkin = skin("AthenaShowPop", () => {
  const { root: stand, figure } = figureStand();
  const power = centredPower({ horizontalCenter: 0, bottom: -6 });
  const gradeTxt = caption({ textAlign: "center" });
  const talentList = list({ renderer: AthenaSkilltfItem, gap: spacing.sm });
  const frameGroup = popGroup("athena_0", group(stand.set({ left: 0, right: 0 }), power), gradeTxt, talentList);
  return { root: frameGroup, parts: { frameGroup, figure, power, gradeTxt, talentList } };
});

/** Athena as somebody has shown her in the chat. */
export class AthenaShowPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaShowPop", popSkin);
  }

  override preData({ item = {} }: ChatVO): void {
    const { figure, power, gradeTxt, talentList } = this.parts;
    const line = (talent: Talent, grade = 0): TalentLine[] => {
      const temp = talentRow(talent);
      return temp && grade > 0 ? [{ temp, grade }] : [];
    };
    figure.updatePart(goddessModel(ATHENA), AvatarConsts.PART_BODY);
    power.update(item.cap ?? 0);
    gradeTxt.text = Language.getString("athena_shown", item.gr ?? 0);
    talentList.items = [...line(PlaneTrack.ClothesSuit, item.p1), ...line(PlaneTrack.StarSignSkill, item.p2)];
  }
}

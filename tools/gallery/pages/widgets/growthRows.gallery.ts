/*
 * Shows the rows used in growth screens, from skill cards and descriptions to jump links. The
 * sample records are built first and then handed to lists, paired with the renderer that expects
 * their shape. The wing system supplies the card type shared by the skill items and the special
 * attribute rows.
 */
import { BaseAdvanceAttrLab } from "@/advance/shared/views/parts/BaseAdvanceAttrLab";
import { AiDescView } from "@/advance/shared/views/parts/BaseAIDescView";
import {
  BaseNextAttrItem,
  BaseSkillDescItem,
  BaseSwallowTipsItem,
  JumpDescItem,
  SimpleDescItem,
  SkillAttrItem,
} from "@/advance/shared/views/parts/growthRows";
import { UpgradeSkgmItem } from "@/advance/shared/views/parts/UpgradeSkgmItem";
import { PinionJump } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { insetPanel, page, panel } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { spread } from "../../samples";
import { filledList } from "./sampleRecords";

const CARDS = wingSystem.types.card;
/**
 * Used twice: as it stands, and in a spread copy with a condVal of 9, which leaves this object
 * unchanged.
 */
const special = { desc: `闪避后回复<font color="#ffab3d">5%</font>生命`, masType: CARDS, subType: 1 };

export default defineGalleryPage({
  title: "养成条目",
  needsGame: true,
  build() {
    const bubble = new AiDescView();
    bubble.setTemp("羽轻如云，闪避+60");
    // Both records have currGrade 1, so one describes the current grade and the other the next;
    // the damage comes to 150% for grade 1 and 200% for grade 2.
    const levels = [1, 2].map((grade) => ({ grade, currGrade: 1, desc: `造成${100 + 50 * grade}%伤害` }));
    // The addnum grows by 5 per index, giving 5 and 10, against the same upGrade of 1.
    const tiers = [1, 2].map((index) => ({ index, addnum: 5 * index, upGrade: 1 }));
    const figures = [
      { title: "冷却", desc: "15秒" },
      { title: "消耗", desc: "680", goodsId: Currency.point },
    ];
    return page(
      spread(...[1, 2, 3, 4].map((stype) => new UpgradeSkgmItem().set({ info: { mtype: CARDS, stype } }))),
      spread(bubble),
      panel(
        filledList(BaseSkillDescItem, levels),
        filledList(BaseSwallowTipsItem, tiers),
        filledList(BaseAdvanceAttrLab, [special, { ...special, condVal: 9 }]),
        filledList(SimpleDescItem, [{ desc: "每升一阶，技能威力随之提升" }]),
        filledList(BaseNextAttrItem, ["下一级：攻击+120"]),
        filledList(JumpDescItem, [{ jid: PinionJump.cards }]),
      ),
      insetPanel(filledList(SkillAttrItem, figures, { horizontal: true, justify: "center", gap: 40 })),
    );
  },
});

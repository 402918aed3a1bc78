/*
 * Fills the step lottery screen for the universe lottery, with a figure on a stand, a row of grand
 * prizes and one running strip of ordinary ones. The shared skin and base class supply the rest of
 * the screen; this class gives them its title and the prizes of a step. Both methods take steps
 * counted from 1.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { readAvatarCard } from "@/core/goods/avatarCodes";
import { Language } from "@/core/text/Language";
import { column, FILL, list, type PartsOf } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { BaseNameGroup } from "@/widgets/names/nameGroups";
import { spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils } from "@/world/avatar/FigureUtils";
import { LotteryKind } from "../protocol";
import { grandPrizes, ordinaryPrizes } from "../rules";
import { LotteryBestItem } from "./LotteryBestItem";
import { PrizeStrip } from "./PrizeStrip";
import { StepLotteryView } from "./StepLotteryView";
import { stepLotterySkin } from "./StepLotteryView.skin";

const bestViewSkin = stepLotterySkin("LotteryBestView", () => {
  const { root, figure } = figureStand();
  // Sits inside the stand's root, so the name moves with the figure.
  const nameGroup = root.addChild(new BaseNameGroup().set({ right: 72, top: 10 }));
  const bestList = list({ renderer: LotteryBestItem, horizontal: true, gap: spacing.md, alignSelf: "center" });
  const strip = new PrizeStrip(1);
  const content = column({ ...FILL, top: 104, bottom: 190, gap: spacing.lg, justify: "center" }, root, bestList, strip);
  return { content, parts: { figure, nameGroup, bestList, strip } };
});

/** The universe lottery: its finest prize stands on a pedestal, and the ordinary ones run past. */
export class LotteryBestView extends StepLotteryView<PartsOf<typeof bestViewSkin>> {
  constructor() {
    super("LotteryBestView", bestViewSkin, LotteryKind.Universe);
  }

  protected stepTitle(step: number): string {
    return Language.getString("lottery05", step);
  }

  protected showPrizes(step: number): void {
    const { figure, nameGroup, bestList, strip } = this.parts;
    // Step 1 is the first config row. A step without a row gives an empty list.
    const prizes = grandPrizes(this.kind)[step - 1] ?? [];
    // The last prize of the step is the one on the stand, so its place in the config matters.
    const template = TemplateManager.getGoodsTempsById(prizes.at(-1) ?? 0);
    // A prize that yields no avatar card falls back to the body part with an empty model.
    const { part = AvatarConsts.PART_BODY, model = "" } = readAvatarCard(template) ?? {};
    FigureUtils.showOnly(part, model, figure);
    nameGroup.setNameLab(template?.name ?? "");
    nameGroup.hideQuaImg();
    bestList.items = prizes.map((itemId) => ({ itemId, kind: this.kind }));
    // This kind has a single config of ordinary prizes, so there is at most one preview key, and
    // the one strip takes it.
    strip.prizes = ordinaryPrizes(this.kind, step)[0];
  }
}

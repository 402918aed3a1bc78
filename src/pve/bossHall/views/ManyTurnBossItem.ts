import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { alter, CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, redDot, slotHighlight, spacing } from "@/widgets/theme";
import { bossChecks, bossesOfTurn, FIELD_EVENTS, isTurnOpen } from "../redPoints";

const HEAD = { width: 66, height: 66 };

const turnSkin = skin("ManyTurnBossItem", () => {
  const headImg = image("", HEAD);
  const frameImg = slotHighlight({ ...CENTER, width: 76, height: 76, visible: false });
  const maskImg = lock(CENTER);
  const dotImg = redDot();
  const turnTxt = caption(ONE_LINE);
  return {
    root: column(
      { gap: spacing.xs, align: "center", width: 84 },
      group(HEAD, headImg, frameImg, maskImg, dotImg),
      turnTxt,
    ),
    parts: { headImg, maskImg, dotImg, turnTxt },
    states: { selected: [alter(frameImg, { visible: true })] },
  };
});

/** One turn of field bosses, by the head of its first; locked until the player has come so far. */
export class ManyTurnBossItem extends BaseItemRenderer<number, PartsOf<typeof turnSkin>> {
  constructor() {
    super(turnSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(FIELD_EVENTS);
  }

  protected override dataChanged(turn: number): void {
    const { headImg, maskImg, dotImg, turnTxt } = this.parts;
    const isOpen = isTurnOpen(turn);
    headImg.source = IconManager.getBossHeadIconById(bossesOfTurn(turn)[0]?.icon ?? 1);
    headImg.alpha = isOpen ? 1 : 0.4;
    maskImg.visible = !isOpen;
    dotImg.visible = bossChecks.checkManyBossRedpointByTurn(turn);
    turnTxt.text = Language.getString("boss_turn", turn);
  }
}

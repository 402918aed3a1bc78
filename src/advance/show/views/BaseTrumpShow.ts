import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { ItemShow } from "@/advance/shared/slots";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { POWER_OFFSET } from "@/advance/shared/views/parts/powerOffset";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, column, group, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { type HeadRecord, headView } from "@/widgets/names/BaseHeadView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { fightView } from "@/widgets/numbers/FightView";
import { caption, heading, spacing, textSizes } from "@/widgets/theme";
import { systemNameOf } from "../cardFacts";

/** A chat message that shows a card. */
export type CardMessage = HeadRecord & {
  name: string;
  item: Pick<ItemShow, "mt" | "st" | "cap" | "p1" | "p2">;
};

const trumpShowSkin = skin("BaseTrumpShow", () => {
  const head = headView();
  const senderLab = heading();
  const totalsLab = caption();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const figure = cardFigure(CENTER);
  const power = fightView({ horizontalCenter: POWER_OFFSET, bottom: 0 });
  const frameGroup = popGroup(
    undefined,
    row({ gap: spacing.md }, head, column({ flex: 1, gap: spacing.xs }, senderLab, totalsLab)),
    group({ height: 400 }, figure, nameLab, power),
  );
  return { root: frameGroup, parts: { frameGroup, head, senderLab, totalsLab, nameLab, figure, power } };
});

/** A card that another player has shown in the chat. */
export class BaseTrumpShow extends BasePopFrame<PartsOf<typeof trumpShowSkin>> {
  constructor() {
    super("BaseTrumpShow", trumpShowSkin);
  }

  override preData(message: CardMessage): void {
    const { parts } = this;
    const { mt, st, cap, p1: totalPower, p2: cardCount } = message.item;
    const card = rowOf(mt, st);
    if (!card) return;
    this.title = systemNameOf(card);
    parts.head.player = message;
    parts.senderLab.text = message.name;
    parts.totalsLab.text = Language.getString("show_totals", totalPower, cardCount);
    parts.nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
    parts.figure.showCard(card);
    parts.power.update(cap);
  }
}

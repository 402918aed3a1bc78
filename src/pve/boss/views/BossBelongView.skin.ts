/*
 * Builds the narrow panel about the owner of a boss: the head, a column with the name and the
 * life, the mark of one's own and the attack button. Both life bars lie in the same column, and
 * `BossBelongView` shows one of them at a time, jade if the player is the owner and red otherwise.
 */
import { column, row, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  colors,
  glassPanel,
  hint,
  ONE_LINE,
  outlinedText,
  progressBar,
  smallDangerButton,
  spacing,
  stamp,
} from "@/widgets/theme";

/** Beside the chat, as the top of a boss's map is taken. */
const PLACE = { right: 8, bottom: 226 } as const;
/**
 * The maximum is 100 because the view sets the bars in per cent.
 */
const LIFE_BAR = { height: 18, maximum: 100, alignSelf: "stretch" } as const;

export const bossBelongSkin = skin("BossBelongView", () => {
  const head = headView({ size: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, textAlign: "left" });
  const ownBar = progressBar({ ...LIFE_BAR, tone: "jade" });
  const rivalBar = progressBar({ ...LIFE_BAR, tone: "red" });
  const ownMark = stamp("boss_own");
  const attackBtn = smallDangerButton("ruinsboss18");
  const owner = column(
    { flex: 1, gap: 2 },
    hint("mulTiBoss", { textColor: colors.textGold }),
    nameTxt,
    ownBar,
    rivalBar,
  );
  return {
    root: glassPanel(
      { ...PLACE, width: 272, padding: spacing.xs },
      row({ gap: spacing.xs }, head, owner, ownMark, attackBtn),
    ),
    parts: { head, nameTxt, ownBar, rivalBar, ownMark, attackBtn },
  };
});

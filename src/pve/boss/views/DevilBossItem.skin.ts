/*
 * Lays out one row of the boss list: head with marks, a column of facts, then the button or the
 * text that replaces it. The skin fixes only structure and starting state; the renderer that
 * receives the parts decides what shows for each boss.
 */
import { CENTER, column, group, image, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, goldPill, heading, progressBar, rowPlate, smallPrimaryButton, spacing, stamp } from "@/widgets/theme";

const HEAD = { width: 72, height: 72 };

export const devilBossItemSkin = skin("DevilBossItem", () => {
  const headImg = image("", HEAD);
  const killedMark = stamp("boss_slain", "red", { ...CENTER, scaleX: 0.8, scaleY: 0.8 });
  const rareMark = goldPill({ horizontalCenter: 0, bottom: -6 }, caption("boss_rare_mark", { wordWrap: false }));
  const nameTxt = heading();
  const ownerTxt = caption();
  // Life runs in thousandths, so 1000 is a full bar. The renderer's label divides by ten on that
  // assumption.
  const lifeBar = progressBar({ tone: "red", height: 18, maximum: 1000, alignSelf: "stretch" });
  const timeTxt = countdown("boss_revives");
  const goBtn = smallPrimaryButton("boss_go");
  const foughtTxt = caption("map6", { visible: false });
  const facts = column({ flex: 1, gap: spacing.xs }, nameTxt, ownerTxt, lifeBar, timeTxt);
  return {
    root: rowPlate(group(HEAD, headImg, rareMark, killedMark), facts, goBtn, foughtTxt),
    parts: { headImg, rareMark, killedMark, nameTxt, ownerTxt, lifeBar, timeTxt, goBtn, foughtTxt },
  };
});

/*
 * Calls out a kill streak: a banner with attacker, streak picture and defender fades in, holds and
 * fades out, with a sound where the streak has one. An instance serves one streak. `show` fills
 * it, puts it on its layer and starts the timeline; at the end the view disposes of itself and
 * then tells its owner through `ended`.
 */
import { App } from "@/core/App";
import { type SoundId, SoundIds } from "@/core/sound/SoundIds";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, skin, timeline, track } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { banner, ONE_LINE, outlinedText, spacing } from "@/widgets/theme";
import type { KillStreak } from "../protocol";
import { killDict } from "../rules";

/** What is called out, by streak. */
const CALLS: Readonly<Record<number, SoundId>> = {
  1: SoundIds.war_kill_3,
  2: SoundIds.war_kill_4,
  3: SoundIds.war_kill_5,
  4: SoundIds.war_kill_6,
  5: SoundIds.war_kill_7,
  7: SoundIds.war_kill_9,
};
/**
 * Adds up to 160 + 1300 + 240 = 1700 ms from the first frame until `complete`.
 */
const SHOW = { inMs: 160, holdMs: 1300, outMs: 240 };

const streakSkin = skin("FamilyWarRecordView", () => {
  const side = () => {
    const head = headView({ size: 48 });
    const name = outlinedText({ ...ONE_LINE, size: 16, maxWidth: 110 });
    return { head, name, group: column({ gap: 2, align: "center", width: 112 }, head, name) };
  };
  const [attacker, defender] = [side(), side()];
  const killImg = image("", { height: 60, width: 150 });
  const plate = banner(
    { gap: spacing.sm },
    row({ gap: spacing.sm, justify: "center" }, attacker.group, killImg, defender.group),
  );
  // Starts transparent, so nothing flashes up before the timeline fades it in.
  plate.set({ horizontalCenter: 0, top: 210, alpha: 0 });
  const show_mc = timeline(
    track(plate, (tween) =>
      tween.set({ alpha: 0 }).to({ alpha: 1 }, SHOW.inMs).wait(SHOW.holdMs).to({ alpha: 0 }, SHOW.outMs),
    ),
  );
  return {
    root: plate,
    parts: {
      killImg,
      show_mc,
      attackerHead: attacker.head,
      attackerTxt: attacker.name,
      defenderHead: defender.head,
      defenderTxt: defender.name,
    },
  };
});

/** Somebody has felled another foe without falling. */
export class FamilyWarRecordView extends BaseUI<PartsOf<typeof streakSkin>> {
  /** @param ended Called when it has left by itself. */
  constructor(private readonly ended: () => void) {
    super("FamilyWarRecordView", streakSkin);
    // The banner lies over the running battle and must not catch taps meant for what is below it.
    this.touchEnabled = false;
  }

  /**
   * Every field but `count` may be missing from the message, hence the defaults: empty names, and
   * 1 for sex and head. Call it once per instance, since each call adds another `complete` handler
   * and the first one to run disposes of the view.
   */
  show({ count, aname = "", asex = 1, ahead = 1, dname = "", dsex = 1, dhead = 1 }: KillStreak): void {
    const { killImg, attackerHead, attackerTxt, defenderHead, defenderTxt, show_mc } = this.parts;
    // The picture number is not the count itself: a streak of 7 maps to 6 in `killDict` and shows
    // `fwm_kill_6`.
    killImg.source = `familywarmap_json.fwm_kill_${killDict[count] ?? 1}_png`;
    attackerHead.player = { sex: asex, head: ahead };
    attackerTxt.text = aname;
    defenderHead.player = { sex: dsex, head: dhead };
    defenderTxt.text = dname;
    App.layer.addToLayer(this, Layer.Bars);
    // Keyed by the count, not by the picture number. A count without an entry stays silent.
    const call = CALLS[count];
    if (call) App.sound.playEff(call);
    // Set before `play`. The view is gone by the time `ended` runs, so the owner can put up the
    // next one at once.
    show_mc.on("complete", () => {
      this.dispose();
      this.ended();
    });
    show_mc.play();
  }
}

/*
 * Offers an animated figure to tap and buttons that start sounds and music. The figure's section
 * ties play and complete together, so a tapped action gives way to the standing one when it ends.
 * The sound section makes one button for each entry of the effect table and sends its calls to the
 * shared sound manager.
 */
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { SoundManager } from "@/core/sound/SoundManager";
import { group, STAND_ACTION } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { hint, page, panel, primaryButton, secondaryButton, smallButton } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { section, spread } from "../samples";

const SHOWCASE = { width: 400, height: 340 };
/**
 * Each key becomes a button's label and each value the sound it plays, so a new entry adds a
 * button by itself.
 */
const EFFECTS = {
  获得: SoundIds.get_item_1,
  升级: SoundIds.dengjitishen,
  胜利: SoundIds.war_win_1,
  首领: SoundIds.boss_chuxian,
};

function skeletonSection() {
  const spirit = new BonesDisplay(IconManager.getBonesByName("lantern_spirit"));
  spirit.set({ name: "spirit", x: SHOWCASE.width / 2, y: SHOWCASE.height / 2, scaleX: 1.2, scaleY: 1.2 });
  const report = hint({ name: "report", text: "点击灯灵", textAlign: "center" });
  spirit.on("tap", () => spirit.play("c", 1));
  // Runs when an action ends; without the return to the standing action, nothing here would start
  // another one after the tap.
  spirit.on("complete", () => {
    report.text = "动作播放完毕";
    spirit.play(STAND_ACTION);
  });
  return section("灯灵", panel(group({ ...SHOWCASE, alignSelf: "center" }, spirit), report));
}

function soundSection() {
  const sound = SoundManager.instance;
  const effects = Object.entries(EFFECTS).map(([label, name]) => {
    const button = smallButton({ label, width: 96, silent: true });
    button.on("tap", () => sound.playEff(name));
    return button;
  });
  const playMusic = primaryButton({ label: "播放音乐" });
  const stopMusic = secondaryButton({ label: "停止音乐" });
  playMusic.on("tap", () => sound.playBgm(SoundIds.BGM_1));
  stopMusic.on("tap", () => sound.stopBgm());
  return section("声音", spread(...effects), spread(playMusic, stopMusic));
}

export default defineGalleryPage({
  title: "动画",
  build: () => page({ gap: 18 }, skeletonSection(), soundSection()),
});

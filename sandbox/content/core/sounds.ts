/*
 * Holds the recipe of each sound of the game, put together from synthesised effects, instruments
 * and music instead of recordings. Three helpers cover the families that differ only in pitch or
 * length: kill streaks, spoken lines and roars. The rest are written out in the table, mostly as
 * layers of whooshes, hits and chimes. The table is handed to the content build as it stands.
 */
import type { SoundId } from "@/core/sound/SoundIds";
import { chime, click, hit, layered, whoosh } from "../audio/effects";
import { drum, flute, zither } from "../audio/instruments";
import { music } from "../audio/music";
import type { Sound } from "../audio/Sound";
import { defineContent } from "../build/defineContent";

/** Each kill of a streak rings one step higher. */
function streak(kills: number): Sound {
  // The three notes keep their distances and move up together: the first kill plays steps 0, 2 and
  // 5, the second 1, 3 and 6, and the tenth 9, 11 and 14.
  return layered(0.08, hit(0.6), chime([kills - 1, kills + 1, kills + 4], 0.07, zither));
}

/** A short tune stands in for a spoken line. */
function line(...steps: number[]): Sound {
  // Timing and instrument are fixed here, so the lines differ by their steps alone and a change is
  // heard in all of them.
  return chime(steps, 0.22, flute);
}

/** A great beast: a growl that sinks from this pitch. */
function roar(pitch: number, duration: number): Sound {
  // What both voices of the growl share, so that they start, swell and end together. The triangle
  // wave carries the pitch and the noise lies above it as breath: a roar at 120 sinks from 120 to
  // 66 in the one and from 600 to 240 in the other.
  const growl = { start: 0, duration, gain: 1, attack: 0.15, vibrato: 0.08, sustained: true };
  return {
    level: 0.7,
    reverb: 0.5,
    voices: [
      { ...growl, wave: "triangle", pitch, endPitch: pitch * 0.55 },
      { ...growl, wave: "noise", pitch: pitch * 5, endPitch: pitch * 2 },
    ],
  };
}

/**
 * Four low strokes, of which the third is one step higher than the others.
 */
const warDrums = chime([-10, -10, -9, -10], 0.24, drum);

/** Typed by the names, so that a new name without a recipe does not compile. */
const sounds: Record<SoundId, Sound> = {
  bgm_1: music("calm"),
  bgm_2: music("bright"),
  bgm_3: music("battle"),
  bgm_4: music("mystic"),
  bgm_5: music("battle", "arena"),
  bgm_6: music("calm", "home"),

  click_1: click(760),
  click_2: click(900),
  click_3: click(1100),
  click_4: click(620),
  click_5: click(1350),
  anniu_dianji: layered(0.04, click(900), click(1350)),

  scene_switch_1: whoosh(0.6, 300, 2400),
  scene_switch_2: whoosh(0.6, 2400, 300),
  switch_5: layered(0.25, whoosh(0.4), chime([8])),
  recharge_1: chime([5, 8, 10, 8, 10, 13], 0.06),
  drop_1: chime([10, 8], 0.05),
  guide_1: chime([3, 5], 0.12),
  get_item_1: chime([5, 8]),
  rolling_1: layered(0.07, ...[900, 1000, 1100, 1000, 1100, 1200, 1100, 1350].map(click)),
  zhuangbei_ding: layered(0.02, hit(0.1), chime([10])),
  gongxihuode: chime([3, 5, 7, 8, 10]),
  dengjitishen: layered(0.15, whoosh(), chime([0, 2, 3, 5, 8])),
  ronglian: layered(0.22, whoosh(0.5, 200, 900), hit(0.4), chime([8])),
  tongguan: layered(0.1, hit(0.5), chime([0, 3, 5, 3, 5, 8], 0.12, zither)),
  jihuo: layered(0.2, whoosh(0.4, 800, 5000), chime([5, 8, 10])),
  main_mission: chime([3, 4, 5], 0.1, zither),
  jump_down: whoosh(0.9, 2200, 260),

  war_win_1: layered(0.12, hit(0.7), chime([0, 2, 3, 5, 7, 8, 10], 0.11, zither)),
  war_lose_1: chime([4, 2, 1, -1], 0.3, flute),
  boss_coming_1: warDrums,
  boss_gj01: layered(0.2, whoosh(0.3, 900, 250), hit(1)),
  boss_gj01_1: layered(0.2, whoosh(0.3, 900, 250), roar(120, 0.5)),
  boss_gj01_2: layered(0.2, whoosh(0.35, 700, 180), roar(95, 0.6)),
  boss_gj01_3: layered(0.2, hit(1), roar(140, 0.45)),
  boss_chuxian: layered(0.2, hit(1), roar(110, 1.1)),
  guaiwushuax: whoosh(0.35, 200, 700),
  nazhachuxian: layered(0.3, whoosh(0.5, 400, 3200), hit(0.7), chime([5, 8])),
  role_common: layered(0.08, whoosh(0.16, 900, 3000), hit(0.2)),
  role_common2: layered(0.1, whoosh(0.2, 2600, 700), hit(0.45)),
  nazha_jineng: layered(0.25, whoosh(0.5, 300, 1800), hit(0.9)),
  aobing_jineng: layered(0.15, whoosh(0.4, 4000, 1500), chime([13, 12, 10], 0.04), hit(0.6)),

  kill_first: streak(1),
  kill_double: streak(2),
  kill_trible: streak(3),
  kill_quadra: streak(4),
  kill_penta: streak(5),
  kill_unstop: streak(6),
  kill_legendary: streak(7),
  kill_rampage: streak(8),
  kill_godlike: streak(9),
  kill_holyshit: streak(10),

  fs_chongbang: line(3, 5, 7, 8),
  fs_meiribizuo: line(5, 4, 3, 5),
  fs_shouchong: line(5, 7, 8, 10),
  fs_touzifanli: line(2, 3, 5, 7),
  fs_vip: line(5, 8, 7, 10),

  long_kaichan1: roar(130, 0.9),
  long_kaichan2: roar(115, 1.1),
  long_kaichan3: roar(100, 1.3),
  long_houji: layered(0.1, hit(1), roar(160, 1.6)),
  zhujiao_kaichang1: line(0, 2, 3),
  zhujiao_kaichang2: line(3, 2, 5),
  zhujiao_kaichang3: line(2, 5, 8),
};

export default defineContent({ sounds });

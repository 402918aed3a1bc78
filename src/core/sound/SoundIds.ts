/** The names of the sounds that code plays; tables name further ones. */
export const SoundIds = {
  SOUND_EXT: ".mp3",

  // Music
  BGM_1: "bgm_1",
  BGM_2: "bgm_2",
  BGM_3: "bgm_3",
  BGM_4: "bgm_4",
  BGM_5: "bgm_5",
  BGM_6: "bgm_6",

  // Clicks
  click_1: "click_1",
  click_2: "click_2",
  click_3: "click_3",
  click_4: "click_4",
  click_5: "click_5",
  anniu_dianji: "anniu_dianji",

  // Scenes, rewards and growth
  scene_switch_1: "scene_switch_1",
  scene_switch_2: "scene_switch_2",
  switch_5: "switch_5",
  recharge_1: "recharge_1",
  drop_1: "drop_1",
  guide_1: "guide_1",
  get_item_1: "get_item_1",
  rolling_1: "rolling_1",
  zhuangbei_ding: "zhuangbei_ding",
  gongxihuode: "gongxihuode",
  dengjitishen: "dengjitishen",
  ronglian: "ronglian",
  tongguan: "tongguan",
  jihuo: "jihuo",
  main_mission: "main_mission",
  jump_down: "jump_down",

  // Battle
  war_win_1: "war_win_1",
  war_lose_1: "war_lose_1",
  boss_coming_1: "boss_coming_1",
  boss_gj01: "boss_gj01",
  boss_gj01_1: "boss_gj01_1",
  boss_gj01_2: "boss_gj01_2",
  boss_gj01_3: "boss_gj01_3",
  boss_chuxian: "boss_chuxian",
  guaiwushuax: "guaiwushuax",
  nazhachuxian: "nazhachuxian",
  role_common: "role_common",
  role_common2: "role_common2",
  nazha_jineng: "nazha_jineng",
  aobing_jineng: "aobing_jineng",

  // Kill streaks
  war_kill_3: "kill_first",
  war_kill_4: "kill_double",
  war_kill_5: "kill_trible",
  war_kill_6: "kill_quadra",
  war_kill_7: "kill_penta",
  war_kill_8: "kill_unstop",
  war_kill_9: "kill_legendary",
  war_kill_10: "kill_rampage",
  war_kill_11: "kill_godlike",
  war_kill_12: "kill_holyshit",

  // Lines of the charge screens
  fs_chongbang: "fs_chongbang",
  fs_meiribizuo: "fs_meiribizuo",
  fs_shouchong: "fs_shouchong",
  fs_touzifanli: "fs_touzifanli",
  fs_vip: "fs_vip",

  // Lines of the opening scene
  long_kaichan1: "long_kaichan1",
  long_kaichan2: "long_kaichan2",
  long_kaichan3: "long_kaichan3",
  long_houji: "long_houji",
  zhujiao_kaichang1: "zhujiao_kaichang1",
  zhujiao_kaichang2: "zhujiao_kaichang2",
  zhujiao_kaichang3: "zhujiao_kaichang3",
} as const;

/**
 * The union of the values above, not of their keys: `war_kill_3` contributes "kill_first", so code
 * passes `SoundIds.war_kill_3` and not the text "war_kill_3". Because it is derived from the
 * table, a sound added there needs no second entry here. This rests on the table's `as const`;
 * without it each value would be typed as a plain string, and so would this type. `SOUND_EXT` is
 * left out because its value is a file ending and not the name of a sound. Names that come only
 * from tables are not members; `SoundManager.playEff` and `playBgm` accept any string.
 */
export type SoundId = (typeof SoundIds)[Exclude<keyof typeof SoundIds, "SOUND_EXT">];

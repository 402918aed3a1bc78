import { defineContent } from "../build/defineContent";
import { barIcons } from "./barButtons";

/** A group has a button while one of its members has, so it may list types of features that are switched off. */
export default defineContent({
  sheets: barIcons({
    group_gifts: ["open-treasure-chest", "好礼", "red"],
    group_draws: ["treasure-map", "寻宝", "jade"],
    group_packs: ["emoji:shopping-bags", "礼包", "orange"],
    group_opening: ["party-flags", "新服", "violet"],
    group_arms: ["sword-array", "兵甲"],
    group_tales: ["compass", "奇遇", "red"],
    group_trade: ["scales", "仙市", "gold"],
    group_bargains: ["price-tag", "超值", "violet"],
    group_social: ["shaking-hands", "社交"],
    group_treasures: ["gem-pendant", "珍藏"],
    group_festivals: ["emoji:fireworks", "盛典", "red"],
  }),
  staticData: {
    TOPTOOL_BAR_CONF: {
      group_draws: { index: 28 },
      group_arms: { index: 33 },
      group_tales: { index: 36 },
      group_trade: { index: 46 },
      group_packs: { index: 85 },
      group_gifts: { index: 90 },
      group_opening: { index: 80, isTemp: 1 },
      group_festivals: { index: 84, isTemp: 1 },
    },
    LEFTTOOL_BAR_CONFIG: { group_bargains: { index: 4 } },
    CHATTOOL_BAR_CONF: { group_social: { index: 10 }, group_treasures: { index: 20 } },
    TOPTOOL_BAR_BTN_GROUP: {
      matchRelation: {
        group_packs: [
          "one_kill_pack",
          "zero_pack",
          "xian_yu_pack",
          "direct_buy_gift",
          "tailorMade",
          "marriage",
          "xian_package",
          "xiu_xian_pack1",
          "one_yuan",
          "direct_crash",
          "special_offer",
        ],
        group_opening: ["game_open_rank", "newservergrow", "new_server", "god_trial", "ftw_lottery", "red_envelopes"],
        group_festivals: [
          "funny_31",
          "funny_32",
          "funny_33",
          "funny_36",
          "funny_37",
          "new_climb_stairs",
          "wealth",
          "new_wealth",
          "demon_trial",
        ],
        group_arms: ["equipCollect", "suitCollection", "rune", "legend_weapon", "nineFSword"],
        group_tales: ["find_fairy", "shura", "FIRST_KILL", "mountSeaPet", "active_camp1", "flower", "war_band_pass"],
        group_trade: ["auction", "jewel_bowl"],
        group_gifts: ["color_sign", "subscribe", "qq_share", "videoad", "mini_client_gift", "vip_pre"],
        group_draws: [
          "LOTTERY",
          "lucky_draw",
          "pp_lucky_draw",
          "moon_box",
          "moon_box_pre",
          "harmony_draw",
          "ten_day",
          "fire_lamp",
          "weapon_soul_draw",
          "treasury",
        ],
      },
    },
    LEFTTOOL_BAR_BTN_GROUP: {
      matchRelation: { group_bargains: ["first_charge", "privilege_card", "favour_pack_1"] },
    },
    CHATTOOL_BAR_BTN_GROUP: {
      matchRelation: {
        group_social: ["friend", "family", "cp_bottom", "battle_team", "lingxiao_bottom"],
        group_treasures: ["collection", "anecdote", "ninefairysword", "phantom_god"],
      },
    },
  },
});

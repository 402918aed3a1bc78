/*
 * Holds the Chinese labels under `battleDebug_` keys; the one for the place takes a value.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: {
    battleDebug_role: "角色",
    battleDebug_boss: "对手",
    battleDebug_skills: "技能",
    battleDebug_place: "上阵位{}",
    battleDebug_split: "分段飘字",
    battleDebug_start: "开始",
    battleDebug_exit: "退出",
  },
});

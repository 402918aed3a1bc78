/*
 * Gives each kind of robot the phrases that it may say. Pools of phrases are written once and
 * assigned to kinds in a table, which the export reshapes into the robot_pop JSON, keyed by kind.
 */
import { RobotKind } from "@/pve/campaign/robots";
import { defineContent } from "../../build/defineContent";

const challenge = [
  "道友请留步，切磋一二",
  "点到为止，承让承让",
  "我这一剑，你可看清了？",
  "好身法！",
  "再来，痛快！",
  "原来你也会这招",
  "稍等，我束一下发带",
  "胜负乃兵家常事",
];
const arena = [
  "名次，我要定了",
  "擂台之上，不讲情面",
  "打了三天三夜，就等你了",
  "观众都看着呢，别手软",
  "赢了请你喝酒",
  "可惜，差一点",
  "此战必录入剑谱",
];
const hall = [
  "此座有人了",
  "想上来？先过我这关",
  "守了这么久，终于来了个像样的",
  "战神殿前，不问出处",
  "你的气息……不简单",
  "退一步，海阔天空",
];
const shadow = ["我即是你", "你的招式，我都会", "看着自己，害怕吗？", "影子从不疲倦", "胜过我，便是胜过昨日"];

const puppet = ["奉命而来", "泥塑之身，不知疼痛", "塑我者，便在你身后", "碎了再塑便是"];
const friend = ["自家人，下手轻些", "输了可别不认账", "上回是我让着你", "打完一起喝酒去", "咱俩谁跟谁，看招！"];

/**
 * Several kinds share a pool: the hall phrases serve four kinds and the arena phrases two, so
 * editing a pool changes every kind that points to it.
 */
const lines: Record<number, readonly string[]> = {
  [RobotKind.FairyPvp]: challenge,
  [RobotKind.Arena]: arena,
  [RobotKind.FairyLeader]: hall,
  [RobotKind.DanBattle]: arena,
  [RobotKind.WarGodHall]: hall,
  [RobotKind.SecondHall]: hall,
  [RobotKind.PalaceSeat]: hall,
  [RobotKind.DarkShadow]: shadow,
  [RobotKind.Puppet]: puppet,
  [RobotKind.Friend]: friend,
};

/**
 * Object.entries turns the numeric kinds into string keys, and each pool is wrapped as { txts }.
 */
export default defineContent({
  json: { robot_pop: { robot: Object.fromEntries(Object.entries(lines).map(([kind, txts]) => [kind, { txts }])) } },
});

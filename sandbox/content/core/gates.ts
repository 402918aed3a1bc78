import { previewIconURL } from "@/core/switches/previewIconURL";
import { SwitchId } from "@/core/switches/SwitchId";
import { defineContent } from "../build/defineContent";
import { toGoods, toResource, toRow } from "../build/references";
import { defineFunctions } from "./defineFunctions";

const functions = defineFunctions([
  { id: SwitchId.PayingOnIos, name: "iOS付费" },
  // Late enough for nobles to gain something, early enough for a newcomer to talk in private on his first day.
  { id: SwitchId.LocalChatChapter, name: "本服发言关卡", grade: 12 },
  { id: SwitchId.LocalChatVip, name: "本服发言VIP", grade: 1 },
  { id: SwitchId.GlobalChatChapter, name: "跨服发言关卡", grade: 28 },
  { id: SwitchId.GlobalChatVip, name: "跨服发言VIP", grade: 3 },
  { id: SwitchId.CoupleChatChapter, name: "仙侣发言关卡", grade: 12 },
  { id: SwitchId.CoupleChatVip, name: "仙侣发言VIP", grade: 2 },
]);

export default defineContent(functions, {
  texts: {
    switch_disabled: "该功能暂时关闭，敬请期待",
    switch_locked: "尚未达到开启条件",

    // A condition ends in one of the first two texts, which is cut off before "and" or "or" follows.
    taskworld7: "开启",
    public254: "解锁",
    public255: "且",
    imm83: "或",
    public011: "等级达到{}级开启",
    public232: "达到巅峰{}级开启",
    public044: "到达第{}关开启",
    public074: "开服第{}天开启",
    public077: "境界达到{}开启",
    public082: "达到{}开启",
    public087: "达到{}开启",
    public133: "累计充值{}元开启",
    soul_bskill_2: "战力达到{}开启",
    linggen13: "神力达到{}开启",
    479: "达到神{}转{}重开启",
    482: "达到{}转{}重开启",

    412: "转生达到{}开启",
    chat144_1: "{}或第{}关可发言",
    chat145_1: "{}或第{}关可发言",
    chat155_1: "{}或第{}关可私聊",

    themeday13: "活动尚未开启",
    task14: "进度：{}/{}",
  },
  staticData: { FUN_HIDE: 1, FORGE_OPEN: true, CAST_OPEN: true },
  references: {
    funcpreviewtemp: (preview) => [
      toRow("switchtemp", preview.switchId),
      toResource(previewIconURL(preview.curl)),
      ...toGoods(preview.rurl),
    ],
  },
});

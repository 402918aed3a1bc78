import { defineContent } from "../build/defineContent";

/** Other players: who they are, talking to them, and being a couple. */
export default defineContent({
  texts: {
    public020: "名字：{}",
    appell16: "战力：{}",
    chat124: "[{}]{}",
    Cp97: "在线",
    Cp98: "离线",
    chat123: "无法查看该玩家的信息",

    chat34: "私聊",
    chat5: "发言太快了，请{}秒后再试",
    chat16: "请不要重复发送相同的内容",
    chat115: "请输入聊天内容",
    chat116: "聊天功能暂未开放",
    chat29: "屏蔽VIP2以下的玩家",
    chat30: "屏蔽200级以下的玩家",

    CP51: "尚无仙侣",
    CP55: "请先结为仙侣",
    CP61: "不能回应自己的征缘",
  },
});

import { defineContent } from "@sandbox/content/build/defineContent";

/** How many can still be had, in a colour that says whether there are any. */
export const limitText = (label: string) => `${label} <font color="{}">{}/{}</font>`;

/** The texts behind the number, date and duration formats. */
export default defineContent({
  texts: {
    public024: "{}亿",
    public025: "{}万",
    public160: "{}万",
    public256: "零,一,二,三,四,五,六,七,八,九",
    public257: ",十,百,千,万",
    public258: "一十",
    public264: ",s,b,q,w",
    public264_1: "1s",

    public039: "年",
    public040: "月",
    public041: "日",
    23: "{}：{}",
    public063: "{}天{}时",
    public156: "{}时{}分",
    public157: "{}分{}秒",
    public165: "{}天",
    public064: "{}小时",
    public167: "{}分钟",
    public168: "{}秒",

    vipGrade: "VIP{}",
    svipGrade: "SVIP{}",

    shop61: limitText("每日限购"),
    shop62: limitText("每周限购"),
    shop63: limitText("每月限购"),
    shop79: limitText("限兑"),
    shop80: limitText("限购"),
  },
});

import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import type { RandomCard } from "../protocol";

export const starText = ({ p3 = 0 }: RandomCard): string => Language.getString("advance_stars", p3);

export const cardName = ({ tid }: RandomCard): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";
export const cardQuality = ({ tid }: RandomCard): number => TemplateManager.getGoodsTempsById(tid)?.qua ?? 0;

/*
 * Looks up name and quality by a card's tid; an unknown tid gives no name and quality 0.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import type { RandomCard } from "../protocol";

export const cardName = ({ tid }: RandomCard): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";
export const cardQuality = ({ tid }: RandomCard): number => TemplateManager.getGoodsTempsById(tid)?.qua ?? 0;

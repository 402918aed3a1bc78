import { SuccessTips } from "@/widgets/effects/SuccessTips";

interface Standing {
  isActive: boolean;
  star: number;
  grade?: number;
}

/** Celebrates what grows as soon as the server says that it has grown. */
export class GrowthWatch {
  private before: Standing | undefined;

  /** Answers whether it has risen since the last look. Another thing begins with `reset`. */
  look(now: Standing): boolean {
    const { before } = this;
    this.before = now;
    const banner = before && bannerOf(before, now);
    if (banner) SuccessTips.playEffect(banner);
    return banner !== undefined;
  }

  reset(): void {
    this.before = undefined;
  }
}

function bannerOf(before: Standing, now: Standing): string | undefined {
  if (now.isActive !== before.isActive) return SuccessTips.jihuo;
  if (now.star > before.star) return SuccessTips.shengxing;
  return (now.grade ?? 0) > (before.grade ?? 0) ? SuccessTips.shengji : undefined;
}

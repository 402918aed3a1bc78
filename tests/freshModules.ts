import { vi } from "vitest";

// Starting a worker costs more than most test files, so they share a few. Here each gets a world of its own again.
vi.resetModules();
vi.useRealTimers();
vi.unstubAllGlobals();

import { expect, vi } from "vitest";
import { SERVER_TESTS } from "./serverTests";

/** Outlives the modules. */
const worker = globalThis as { hasServer?: boolean };

// Starting a worker costs more than most test files, so they share a few. Here each gets a world of its own again, but
// loading every handler of the server costs more than the tests of a file, so the server's follow one another in one.
const isForServer = SERVER_TESTS.test(expect.getState().testPath ?? "");
if (!isForServer || !worker.hasServer) vi.resetModules();
worker.hasServer = isForServer;
vi.useRealTimers();
vi.unstubAllGlobals();

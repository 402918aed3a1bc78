/** How many milliseconds of script one frame takes. */
export function scriptTime(gl: WebGLRenderingContext | null, frame: () => void): number {
  const start = performance.now();
  frame();
  const spent = performance.now() - start;
  // Reading a pixel waits for the GPU, so that its backlog never lands in a measured frame.
  gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  return spent;
}

export function percentile(samples: number[], percent: number): number {
  return samples.toSorted((a, b) => a - b)[Math.floor((samples.length * percent) / 100)] ?? Number.NaN;
}

export const median = (samples: number[]): number => percentile(samples, 50);

// On phones, frames and animations use the same clock.
export {};

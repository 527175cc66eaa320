// Phones date frames and animations by one clock.
export {};

/** Defined in the page by probe.js. */
declare const probe: {
  firstRow: Promise<number>;
  fillOrders: (count: number) => void;
  scroll: () => Promise<number[]>;
};

/** What probe.js offers in the page. */
declare const probe: {
  firstRow: Promise<number>;
  fillOrders: (count: number) => void;
  scroll: () => Promise<number[]>;
};

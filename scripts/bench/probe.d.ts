/** What probe.js offers in the page. */
declare const probe: {
  firstRow: Promise<number>;
  fillOrders: (count: number) => void;
  fillProducts: (count: number) => void;
  fillChat: (count: number) => void;
  fillCatalogue: (categories: number, products: number) => void;
  fillProduct: (variants: number, pictures: number) => string;
  fillCharts: (count: number) => Promise<void>;
  framesOfMove: () => Promise<number[]>;
  addPages: (count: number) => Promise<number[]>;
  changeOrder: () => Promise<{ rows: number; all: number }>;
  receiveMessage: () => Promise<{ rows: number; all: number }>;
  scroll: (step?: number) => Promise<number[]>;
  timeAnswer: (path: string, name: string) => Promise<number>;
  timeTap: (title: string, content?: string) => Promise<number>;
  timeKeys: () => Promise<number[]>;
};

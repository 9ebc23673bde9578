// Where walks and benches serve the exported app. TEST_PORT is the first of these ports: with one of its own, each work
// tree can test while another does.
const first = Number(process.env.TEST_PORT || 8291);

export const PORTS = { app: first, stage: first + 1, bench: first + 2, emptyApp: first + 3 };

export function Splash() {
  return <h1>Gradum</h1>;
}

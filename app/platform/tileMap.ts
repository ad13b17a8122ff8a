import 'leaflet/dist/leaflet.css';
import { divIcon, map, marker, tileLayer } from 'leaflet';

interface Place {
  latitude: number;
  longitude: number;
  /** The address of the map tiles, with {z}, {x} and {y} as placeholders. */
  tiles: string;
  /** The style of the pin, whose tip marks the place. */
  pinClass: string;
}

const zoom = 15;

/** Draws a map that can't be moved, then calls `drawn`, with `false` if no tile could be loaded. Returns a function that removes the map. */
export function drawMap(element: HTMLElement, { latitude, longitude, tiles, pinClass }: Place, drawn: (isThere: boolean) => void): () => void {
  const still = { dragging: false, touchZoom: false, doubleClickZoom: false, scrollWheelZoom: false, boxZoom: false, keyboard: false, zoomControl: false };
  const drawing = map(element, { ...still, attributionControl: false, center: [latitude, longitude], zoom, fadeAnimation: false });
  let isThere = false;
  tileLayer(tiles, { maxZoom: 19 })
    .on('tileload', () => {
      isThere = true;
    })
    .on('load', () => drawn(isThere))
    .addTo(drawing);
  marker([latitude, longitude], { icon: divIcon({ className: pinClass, iconSize: [0, 0] }), interactive: false, keyboard: false }).addTo(drawing);
  return () => drawing.remove();
}

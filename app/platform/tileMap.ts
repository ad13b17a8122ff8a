import 'leaflet/dist/leaflet.css';
import { divIcon, map, marker, tileLayer } from 'leaflet';

interface Place {
  latitude: number;
  longitude: number;
  /** The address of the tiles, with {z}, {x} and {y} in it. */
  tiles: string;
  /** Styles the pin, which has its tip at the place. */
  pinClass: string;
}

const zoom = 15;

/** Draws a still map around a place, and says whether there was anything of it to see. Gives the way to take it down. */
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

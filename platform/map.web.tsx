export { PlainMap as GoogleMapComponent } from './plainMap';

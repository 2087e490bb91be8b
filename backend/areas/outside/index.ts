/*
 * Answers map and chain requests from local data, so the rest of the backend can be tried without
 * those services. A position arrives as text, `numbers` splits it, and `districtAt` turns it into
 * a district of the one sample city. `Content` carries a ready-made text with its media type. The
 * services differ in the order of coordinates, so each handler here unpacks its pair itself before
 * passing latitude first.
 */
import { type Area, Content } from '../../call'
import { regions } from '../../data/region'
import { distance } from '../../distance'
import { newId } from '../../store'
import { chainHash } from '../records/trace'
import { places } from './places'

/**
 * The first region and its first child serve as the sample province and city; the data must keep
 * both, and the city needs children of its own.
 */
const [province] = regions
const [city] = province.children!

/** The city's districts lie around its middle like slices. */
function districtAt(latitude: number, longitude: number) {
  // The angle around 30° north, 120° east becomes a share of the full turn. Due east gives 0.5, so
  // with 8 districts the index is 4. Due west gives exactly 1, which would index one past the end;
  // `Math.min` keeps that case in the last district.
  const districts = city.children!
  const turn = Math.atan2(latitude - 30, longitude - 120) / (2 * Math.PI) + 0.5
  return districts[Math.min(Math.floor(turn * districts.length), districts.length - 1)]
}

interface Place {
  /** Two numbers, joined by ",". */
  location?: string
  callback?: string
}

/**
 * Keeps the order of the text: "30.1,120.2" becomes [30.1, 120.2], and the caller decides which
 * one is the latitude.
 */
const numbers = (location = '') => location.split(',').map(Number)

/** Stand-ins for the web services of map makers and of the chain that stamps records. */
export default {
  ...places,
  'GET outside/geocoder/ws/geocoder/v1': ({ location, callback = '' }: Place) => {
    // Latitude comes first here, while the two map handlers below read longitude first. Swapping
    // them would still give a district, just a wrong one.
    const [latitude, longitude] = numbers(location)
    const { id, name } = districtAt(latitude, longitude)
    const ad_info = { adcode: id, province: province.name, city: city.name, district: name }
    const answer = JSON.stringify({ status: 0, result: { ad_info } })
    return new Content('text/javascript', /^[\w$.]+$/.test(callback) ? `${callback}(${answer})` : answer)
  },
  'GET outside/map/v3/geocode/regeo': ({ location }: Place) => {
    const [longitude, latitude] = numbers(location)
    const addressComponent = {
      province: province.name,
      city: city.name,
      district: districtAt(latitude, longitude).name,
    }
    return json({ status: '1', regeocode: { aois: [], addressComponent } })
  },
  'GET outside/map/v3/distance': ({ origins, destination }: { origins?: string; destination?: string }) => {
    const [from, to] = [numbers(origins), numbers(destination)]
    // The factor 1000 turns the result into metres, which are then sent as whole-number text.
    const metres = distance({ lat: from[1], lon: from[0] }, { lat: to[1], lon: to[0] }) * 1000
    return json({ status: '1', results: [{ distance: metres.toFixed(0) }] })
  },
  'GET outside/chain/zorvanexuper/xuper/invokeEVMContract': ({ key }: { key: string }) =>
    json({ data: { result: { txId: chainHash(key + newId()).slice(2) } } }),
  'GET outside/national/geocoder': () =>
    json({ status: '0', result: { formatted_address: province.name + city.name } }),
} satisfies Area

/**
 * Declared below the table that uses it. That works because the handlers run after the module has
 * loaded; calling it while the table is being built would throw.
 */
const json = (answer: object) => new Content('application/json', JSON.stringify(answer))

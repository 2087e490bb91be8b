/*
 * Makes up a week of weather and two warnings from fixed values. Only the dates and times move:
 * forecast is a function, so they are worked out anew at each call and the week starts on the
 * present day.
 */
import { rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { dateIn, daysAgo, timeText, weekdayOf } from '../../time'

/**
 * Weather, day temperature, night temperature. There have to be as many entries as rows are asked
 * for below, because taking a missing one apart would throw. The first repeats the weather, high
 * and low given at the top of forecast, so change them together.
 */
const days = [
  ['晴', 17, 6],
  ['多云', 16, 7],
  ['小雨', 12, 8],
  ['阴', 13, 7],
  ['多云', 15, 5],
  ['晴', 18, 6],
  ['雷阵雨', 14, 9],
] as const

/** The city's weather from today on. */
export const forecast = () => ({
  temperature: 14,
  highTemperature: 17,
  lowTemperature: 6,
  weather: '晴',
  quality: '优',
  windPower: '2级',
  windDirection: '东南风',
  airPress: '1021hPa',
  humidity: '58%',
  list: rows(7, (index) => {
    const [dayWeather, dayTemperature, nightTemperature] = days[index]
    // The index is the distance from today in days: 0 is today and 6 the last day.
    const date = dateIn(index)
    return {
      date,
      weekday: String(weekdayOf(date)),
      dayPic: picture('weather', dayWeather),
      dayWeather,
      dayTemperature,
      nightTemperature,
    }
  }),
  alarmList: [
    {
      signalType: '低温',
      signalLevel: '蓝色',
      issueContent: '市气象台发布低温蓝色预警：预计未来两天夜间最低气温6℃左右，山区可降至3℃以下，请做好大棚保温。',
      issueTime: timeText(),
    },
    {
      signalType: '大风',
      signalLevel: '黄色',
      issueContent:
        '市气象台与市水利局联合发布大风黄色预警：受冷空气影响，今天夜里到明天白天沿江地区有7～8级偏北大风，发生概率80%以上。\n请加固A&B区大棚，梅溪水库#3闸口停止作业，渔船及时回港避风。',
      issueTime: daysAgo(1, '16:30:00'),
    },
  ],
})

/*
 * Has visitScreens open the news pages as one signed-in user, with the ids, module or video that
 * they read from their addresses.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/zv-news/'], {
  '13900000001': [
    '/uni_modules/zv-news/pages/list?id=1602561186169987074',
    '/uni_modules/zv-news/pages/detail?id=10001',
    '/uni_modules/zv-news/pages/preVideo?video=/api/static/video/sample.mp4',
    '/uni_modules/zv-news/pages/search?moduleId=1602491326987608065',
    '/uni_modules/zv-news/pages/publish?moduleId=1603998733001662466',
    '/uni_modules/zv-news/pages/editor?newsId=11503',
  ],
})

/*
 * Has the pest control screens visited under five accounts. The prefix names the folder that is
 * covered, and the table gives, for each phone number, addresses with the query that the page
 * reads. Accounts differ because farmers, workers and officials have folders of their own. Ids
 * recur where several pages show the same record from different sides.
 */
import { visitScreens } from '../support/visits'

// The ids must exist in the backend's data: 4701 is opened in pages that handle a report, 4702 in
// those that show it completed. A new page with a query belongs under an account that may read its
// record.
await visitScreens(['/pages/pestControl/'], {
  '13900000006': [
    '/pages/pestControl/index?role=farmer',
    '/pages/pestControl/commentByFarmer?isCommented=0&itemId=1910270000000004908',
    '/pages/pestControl/farmer/noticeDetail2?id=5301',
    '/pages/pestControl/farmer/alienPestDetail?id=4701',
  ],
  '13900000008': [
    '/pages/pestControl/preventionCode?code=3801020020240010001',
    '/pages/pestControl/preventionCode1?itemId=1910270000000004908&goComment=1',
    '/pages/pestControl/preventionHistory?preventCode=3801020020240010001',
    '/pages/pestControl/commentByWorker?isCommented=0&itemId=1910270000000004908',
    '/pages/pestControl/worker1/objectDetail?code=3801020020240010001',
    '/pages/pestControl/worker1/serviceContract?code=3801020020240010001',
    '/pages/pestControl/worker1/workForm?id=1910270000000004901&edit=true',
  ],
  '13900000001': [
    '/pages/pestControl/farmer/noticeDetail1?id=5201',
    '/pages/pestControl/farmer/alienPestComplete?id=4702',
  ],
  '13900000009': [
    '/pages/pestControl/worker2/plantDiseaseHandle?id=4701',
    '/pages/pestControl/worker2/plantDiseaseDetail?id=4701',
    '/pages/pestControl/worker2/plantDiseaseComplete?id=4702',
  ],
  '13900000010': [
    '/pages/pestControl/government/alienPestHandle?id=4701',
    '/pages/pestControl/government/alienPestDetail?id=4701',
    '/pages/pestControl/government/alienPestComplete?id=4702',
    '/pages/pestControl/government/plantPrevetion?id=5001',
    '/pages/pestControl/government/plantPrevetion1?id=5101',
    '/pages/pestControl/government/plantMonitorDetail?id=4901',
    '/pages/pestControl/government/newTreeDetail?id=4801',
    '/pages/pestControl/government/redFireAntDetail?id=4601',
    '/pages/pestControl/government/pestMonitorDetail1?id=5401',
    '/pages/pestControl/government/pestMonitorDetail2?id=5501',
    '/pages/pestControl/government/pestMonitorDetail3?id=5601',
  ],
})

-- Ad units that compete by price, and a banner that remembers what it is worth.
require "way/ad-units"

local prices = {[unit "b1"] = 0.01, [unit "b2"] = 0.02, [unit "b3"] = 0.04, banner = 0.002}
beginWithVideo(
    {ads = {fill = {banner = 1}, price = prices}},
    {ad_mediation_config = selectorsDocument(), advertising_config = openGates()})
kill()
restart()
run(5)
play()
run(30)

-- The units are asked in random order, so the test compares them with what the search itself has found.
local best, floor = nil, 0.001
for i, load in ipairs(reportsOf("ad_loaded", "rewarded")) do
    local asked, price = load.bidfloor_info.requested_revenue, prices[load.additional_info.ad_unit]
    check(asked >= floor and (i > 1 or asked == floor))
    check((load.status == "success") == (price >= asked), "the service has ignored the price floor")
    if load.status == "success" then best, floor = load.additional_info.ad_unit, price end
end
check(watchVideo() == best:sub(-2))

local learnt = saved("sb_banner_last_success_revenue_floor_" .. unit "c1")
check(learnt == 2, tostring(learnt))
kill()
restart()
run(5)
play()
runUntil(function() return #reportsOf("ad_finished", "banner") > 1 end, 20)
-- The first banner is the one with which the last run ended. The next one reached the floor after a request for a tenth
-- more had failed.
local search = reportsOf("ad_finished", "banner")[2].bidfloor_info
check(search.base_revenue == 0.002 and search.requested_revenue == 0.002 and search.call_number == 1)

-- The panel's views of the tournament. Only a server in test mode lets one player change the week for everybody.
require "way/developer"
require "way/tournament"

local function offset()
    return document("tree/Tournament/!Settings")._testDateOffsetHours or 0
end

competitor(2)
openPanel "Tournament"
check(text "Root/Value" == "Tournament" and text "League/Dropdown" == "Gold")
for _, value in ipairs(BadInputs) do apply("Score", value) end
apply("Score", "120")
run(2)
check(tournament().score == 120)
apply("Offset", "5")
apply "Finish"
run(2)
check(#exceptions() >= 2 and offset() == 0 and tournament().state == "Active")
choose("League", "Ruby")
apply("Week", "w0")
check(saved "_TournamentLeagueLast" == 5 and saved "_TournamentCurrentWeek" == "w0")
closePanel()

competitor(2, {testMode = true})
openPanel "Tournament"
for _, value in ipairs(BadInputs) do apply("Offset", value) end
run(2)
apply("Offset", "5")
run(2)
check(offset() == 5)
apply "Finish"
runUntil(function() return tournament().state ~= "Active" end)
run(1)
apply "Restore"
awaitState "Active"
dismiss()

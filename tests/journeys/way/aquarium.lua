-- A player at the aquarium.
require "way/veteran"

function visitAquarium()
    tab "Aquariums"
    run(1)
end

-- Chooses the first offer.
function decorate()
    tapSoon "DecorateButton"
    tapSoon "Offer1/Price"
end

function countBought(aquarium)
    return select(2, (saved("AquariumState_" .. aquarium) or ""):gsub("[^;]+", ""))
end

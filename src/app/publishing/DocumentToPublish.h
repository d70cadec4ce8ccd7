#pragma once

class Container;
class IJsonConfig;

// Checks a document that was just published to this game. Throws an error for the operator about mistakes that games
// tolerate, because there the document would silently lack an effect or cost the players something.
void CheckDocument(const IJsonConfig& document, Container& services);

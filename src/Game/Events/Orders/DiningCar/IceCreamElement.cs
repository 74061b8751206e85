/// <summary>The five kinds of ice cream, each made of one vowel.</summary>
public enum IceCreamElement { element_A, element_E, element_I, element_O, element_U }
